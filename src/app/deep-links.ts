import { App } from '@capacitor/app'
import type { Router } from 'vue-router'
import { screenFor } from '../core/links'
import { logFailure } from '../core/log'
import type { To } from '../core/screen'
import { openOwn } from '../session/open-own'
import { useUserStore } from '../session/user'

const ONBOARDING_PRODUCTS = [
  'pension',
  'children',
  'financial-reserve',
  'longterm-investment',
  'intelligent-wallet',
  'pepp',
  'smart-deposit',
]

/** The screen for an invitation, which starts an onboarding. Some invitations name a product. */
export function invitedTo(url: string): To | undefined {
  const deepOnboarding = url.split('?')[0]!
  if (!/affiliate|agent|invite/.test(deepOnboarding) || deepOnboarding.includes('/blog/')) return
  const onboardingProduct = deepOnboarding.slice(deepOnboarding.lastIndexOf('/') + 1)
  return ONBOARDING_PRODUCTS.includes(onboardingProduct)
    ? { name: 'ChooseProduct', query: { deepOnboarding, onboardingProduct } }
    : { name: 'OnboardingSlider', query: { deepOnboarding } }
}

export function followDeepLinks(router: Router) {
  void App.addListener('appUrlOpen', async ({ url }) => {
    await router.isReady()
    const screen = screenFor(url, Boolean(useUserStore().JWT)) ?? invitedTo(url)
    if (screen) await openOwn(router, screen)
  }).catch(logFailure)
}
