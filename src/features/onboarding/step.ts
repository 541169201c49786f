import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { ensure } from '../../core/http'
import { useUserStore } from '../../session/user'
import { isForgotten } from './api'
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
  const store = useOnboardingStore()

  /** The service has taken the step and answered with the onboarding as it is now. */
  async function goOn(onboarding: OnboardingInfo, query = {}) {
    await store.keep(onboarding)
    const next = wayOf(onboarding, isRegistered).after(screen)!
    trackOnboardingFunnelStep(onboarding.primary, next)
    await router.push({ name: next, query })
  }

  /**
   * Sends a step of the open onboarding. Nothing is done twice because an answer got lost: the service then tells whether
   * the step was taken. When it no longer knows the onboarding, a guest's begins anew, and a client chooses a goal anew.
   */
  async function sendStep<Reply extends { data: OnboardingInfo }>(
    call: (id_hash: string) => Promise<Reply>,
    isTaken?: (onboarding: OnboardingInfo) => boolean,
  ) {
    const take = async (id_hash: string) => {
      const reply = await call(id_hash)
      ensure(reply.data?.id_hash)
      return reply
    }
    const { id_hash } = store.onboardingInfo!
    try {
      return await take(id_hash!)
    } catch (failure) {
      const isClient = Boolean(useUserStore().JWT) // no longer, when the session has expired
      if (!isForgotten(failure) && !(isTaken && isClient)) throw failure
      if (isClient) {
        const open = (await store.retrieveInfoFromBackend()) as OnboardingInfo | null | undefined
        if (open && open.id_hash === id_hash && isTaken?.(open)) return { data: open } as Reply
        if (open !== undefined && open?.id_hash !== id_hash) await router.replace({ name: 'OnboardingQuestionnaire' })
        throw failure
      }
      const renewed = await beginAnew()
      if (!renewed) throw failure
      return take(renewed)
    }
  }

  /**
   * The service has forgotten a guest's onboarding: begins another one with the stored answers and resolves with its id.
   * Without stored answers it opens the questions.
   */
  async function beginAnew() {
    if (screen === 'AnalysisQuestionnaire' || store.onboardingInfo!.sent?.analyse) return store.beginAnew()
    // An earlier version of the app has not kept what was sent. The questions still show the answers.
    await store.saveOnboardingInProgress({ ...store.onboardingInfo, step_finished: 'analyse' })
    await router.replace({ name: 'AnalysisQuestionnaire' })
  }
  return { isRegistered, goOn, sendStep, beginAnew }
}
