import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics'
import { registerPlugin } from '@capacitor/core'
import { isPhone } from '../../core/device'
import { logFailure } from '../../core/log'
import { onboardingSteps } from './flow'

const analytics = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics')

export function trackFirebaseEvent(event: Parameters<FirebaseAnalyticsPlugin['logEvent']>[0]) {
  if (isPhone()) analytics.logEvent(event).catch(logFailure)
}

const ONBOARDING_FUNNEL_STEPS = onboardingSteps.flatMap(({ events }) => events)

/** The index of the last event that was sent since the app started. */
let reached = -1
export const resetTrackedSteps = () => void (reached = -1)

/** Sends the events of the next screen, after those of skipped screens. Each event is sent once. */
export function trackOnboardingFunnelStep(primary: boolean | undefined, nextScreen: string) {
  const event = onboardingSteps.find(({ screen }) => screen === nextScreen)?.events.at(-1)
  const next = event ? ONBOARDING_FUNNEL_STEPS.indexOf(event) : -1
  if (next <= reached) return
  // After a restart of the app, earlier events are not sent again.
  const isResumed = reached < 0 && next > 0
  if (!isResumed)
    for (const name of ONBOARDING_FUNNEL_STEPS.slice(reached + 1, next + 1))
      trackFirebaseEvent({ name, params: { registered: !primary, env: 'production' } })
  reached = next === ONBOARDING_FUNNEL_STEPS.length - 1 ? -1 : next
}
