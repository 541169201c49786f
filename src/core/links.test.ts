import { expect, test } from 'vitest'
import { screenFor } from './links'

const site = 'https://www.kelvo.test'

test.each([
  ['/invite/ABC', undefined],
  ['/invite-friends', { name: 'InviteFriends' }],
  ['/auth/onboarding', { name: 'OnboardingQuestionnaire', query: { onboardingProduct: 'onboarding' } }],
  ['/auth/onboarding/pepp', { name: 'ChooseProduct', query: { onboardingProduct: 'pepp' } }],
  ['/auth/onboarding/annuity', undefined],
  ['/account/transactions', { name: 'AccountTransactions' }],
  ['/activities/invoices', { name: 'Documents', query: { segment: 'invoice' } }],
  ['/dashboard/deposit', { name: 'QuickDeposit' }],
  ['/dashboard/deposit/more', undefined],
  ['/settings', { name: 'Verification' }],
  ['/settings/personal', { name: 'PersonalDataChange' }],
  ['/insurance', { name: 'InsuranceOverview' }],
  ['/blog/agent-tips?utm=x', '/guest/news/agent-tips'],
  ['/blog/', undefined],
  ['/blog/author/jana', undefined],
  ['/about', undefined],
])('%s opens the right screen', (address, screen) => {
  expect(screenFor(site + address, true)).toEqual(screen)
})

test('some links open a screen only if the client is signed in', () => {
  expect(['/insurance', '/auth/onboarding/pepp'].map((address) => screenFor(site + address, false))).toEqual([
    undefined,
    undefined,
  ])
})
