import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { ensure } from '../../core/http'
import { onboardingApi } from './api'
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

  /**
   * Sends a step and gives the onboarding as it is now. Nothing is done twice because an answer got lost: the service then
   * tells whether the step was taken.
   */
  async function send(call: () => Promise<{ data: OnboardingInfo }>, isTaken: (onboarding: OnboardingInfo) => boolean) {
    try {
      const { data } = await call()
      ensure(data?.id_hash)
      return data
    } catch (failure) {
      const known = await onboardingApi.getOnboardingInProgress().catch(() => null)
      if (known?.data && isTaken(known.data)) return known.data
      throw failure
    }
  }
  return { isRegistered, goOn, send }
}
