import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { wayOf } from './flow'
import { trackOnboardingFunnelStep } from './funnel'
import type { OnboardingInfo } from './records'
import { useOnboardingStore } from './store'

/** True when a known client opens a further account. Every screen that one goes to from here learns it, too. */
export function keepRegistered() {
  const isRegistered = Boolean(useRoute().query.registeredUser)
  onBeforeRouteLeave(({ path, query }) => {
    if (isRegistered && !query.registeredUser) return { path, query: { ...query, registeredUser: 'true' } }
  })
  return isRegistered
}

/** For a screen on the way to an account. */
export function useStep() {
  const screen = useRoute().name
  const router = useRouter()
  const isRegistered = keepRegistered()

  /** The service has taken the step and answered with the onboarding as it is now. */
  async function goOn(onboarding: OnboardingInfo, query = {}) {
    await useOnboardingStore().keep(onboarding)
    const next = wayOf(onboarding, isRegistered).after(screen)!
    trackOnboardingFunnelStep(onboarding.primary, next)
    await router.push({ name: next, query })
  }
  return { isRegistered, goOn }
}
