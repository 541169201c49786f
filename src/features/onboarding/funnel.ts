import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics'
import { registerPlugin } from '@capacitor/core'
import { isPhone } from '../../core/device'
import { logFailure } from '../../core/log'

const analytics = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics')

export function trackFirebaseEvent(event: Parameters<FirebaseAnalyticsPlugin['logEvent']>[0]) {
  if (isPhone()) analytics.logEvent(event).catch(logFailure)
}

/** What is reached with the move to a screen, in the order of the way. */
const ONBOARDING_FUNNEL_STEPS: [event: string, screen?: string][] = [
  ['step_analyse', 'InvestmentPlan'],
  ['step_plan', 'Registration'],
  ['step_registration', 'VerifyUser'],
  ['step_profile', 'PEPPBeneficiaries'],
  ['step_inherit', 'Validation'],
  ['step_verification', 'PeppKid'],
  ['step_peppkid', 'Contract'],
  ['step_contract'],
  ['step_payment', 'Payment'],
]

/** The place of the last event that was sent since the app started. */
let reached = -1
export const resetTrackedSteps = () => void (reached = -1)

/** Each event goes out once; those that were passed over go along with the next one. */
export function trackOnboardingFunnelStep(primary: boolean | undefined, nextScreen: string) {
  const next = ONBOARDING_FUNNEL_STEPS.findIndex(([, screen]) => screen === nextScreen)
  if (next <= reached) return
  // What was sent before the app was closed is not sent again.
  const isResumed = reached < 0 && next > 0
  if (!isResumed)
    for (const [name] of ONBOARDING_FUNNEL_STEPS.slice(reached + 1, next + 1))
      trackFirebaseEvent({ name, params: { registered: !primary, env: 'production' } })
  reached = next === ONBOARDING_FUNNEL_STEPS.length - 1 ? -1 : next
}
