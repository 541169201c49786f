import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { ensure } from '../../core/http'
import { inTime } from '../../core/wait'
import { useUserStore } from '../../session/user'
import { useIsHere } from '../../ui/action'
import { isOnboardingGone } from './api'
import { flowOf } from './flow'
import { trackOnboardingFunnelStep } from './funnel'
import type { OnboardingInfo } from './records'
import { useOnboardingStore } from './store'

/** True if an existing client opens another account. Also adds this to the address of the next screens. */
export function useIsRegistered() {
  const isRegistered = Boolean(useRoute().query.registeredUser)
  onBeforeRouteLeave(({ path, query }) => {
    if (isRegistered && !query.registeredUser) return { path, query: { ...query, registeredUser: 'true' } }
  })
  return isRegistered
}

/** Functions for the screens of an onboarding. */
export function useStep() {
  const screen = useRoute().name
  const router = useRouter()
  const isHere = useIsHere()
  const isRegistered = useIsRegistered()
  const store = useOnboardingStore()

  /** Call this with the onboarding from the response of a step. Stores it and opens the next screen. */
  async function goOn(onboarding: OnboardingInfo, query = {}) {
    if (!isHere() && store.onboardingInfo?.id_hash !== onboarding.id_hash) return // the client has begun another one
    await store.keep(onboarding)
    const next = flowOf(onboarding, isRegistered).after(screen)!
    trackOnboardingFunnelStep(onboarding.primary, next)
    await router.push({ name: next, query })
  }

  /**
   * Sends a step of the open onboarding. If the response is lost, it checks whether the server has the step, so that it is
   * not sent twice. If the server has no such onboarding any more, a guest's onboarding restarts, and a client must choose
   * a goal again.
   */
  async function sendStep<Body extends { data: OnboardingInfo }>(
    call: (id_hash: string) => Promise<Body>,
    isTaken?: (onboarding: OnboardingInfo) => boolean,
  ) {
    const take = async (id_hash: string) => {
      const body = await call(id_hash)
      ensure(body.data?.id_hash)
      return body
    }
    const { id_hash } = store.onboardingInfo!
    try {
      return await take(id_hash!)
    } catch (failure) {
      const isClient = Boolean(useUserStore().JWT) // false if the session has expired
      if (!isOnboardingGone(failure) && !(isTaken && isClient)) throw failure
      if (isClient) {
        const open = (await inTime(store.retrieveInfoFromBackend())) as OnboardingInfo | null | undefined
        if (open && open.id_hash === id_hash && isTaken?.(open)) return { data: open } as Body
        if (open !== undefined && open?.id_hash !== id_hash) await router.replace({ name: 'OnboardingQuestionnaire' })
        throw failure
      }
      const renewed = await restartOnboarding()
      if (!renewed) throw failure
      return take(renewed)
    }
  }

  /**
   * The server has deleted a guest's onboarding: starts another one with the stored answers and resolves with its id.
   * Without stored answers it opens the questionnaire.
   */
  async function restartOnboarding() {
    if (screen === 'AnalysisQuestionnaire' || store.onboardingInfo!.sent?.analyse) return store.restartOnboarding()
    // An earlier version of the app did not store the requests. The questionnaire still shows the answers.
    await store.saveOnboardingInProgress({ ...store.onboardingInfo, step_finished: 'analyse' })
    await router.replace({ name: 'AnalysisQuestionnaire' })
  }
  return { isRegistered, goOn, sendStep, restartOnboarding }
}
