import { expect, test } from 'vitest'
import { invitedTo } from './deep-links'

const site = 'https://www.kelvo.test'

test.each([
  [
    '/agent/pension?ref=1',
    { name: 'ChooseProduct', query: { deepOnboarding: `${site}/agent/pension`, onboardingProduct: 'pension' } },
  ],
  ['/invite/ABC', { name: 'OnboardingSlider', query: { deepOnboarding: `${site}/invite/ABC` } }],
  ['/blog/author/agent', undefined],
  ['/about', undefined],
])('%s opens the right screen if it is an invitation', (address, screen) => {
  expect(invitedTo(site + address)).toEqual(screen)
})
