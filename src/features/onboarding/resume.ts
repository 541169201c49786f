import type { Router } from 'vue-router'
import { preferences } from '../../core/device'
import { t } from '../../core/texts'
import { onboardingSteps } from './flow'
import type { OnboardingInfo } from './records'
import { useOnboardingStore } from './store'

/** Returns the screen on which an interrupted onboarding continues. */
export function generateRedirectPath(step_finished?: string) {
  const step = step_finished && onboardingSteps.find(({ resumesAfter }) => resumesAfter === step_finished)
  return step ? step.screen : 'OnboardingQuestionnaire'
}

/** Opens the screen on which the onboarding continues. */
export async function fetchOnboardingInProgress(info: Partial<OnboardingInfo> | null, router: Router) {
  if (!info) return
  const { investment_reason: product, step_finished, primary } = info
  if (!product) return router.push({ name: 'OnboardingQuestionnaire' })
  if (info.analytic_questionnaire?.investment_reason === 'annuity')
    throw new Error(t('Nie je možné dokončiť registráciu.'))
  const query = { product, ...(!primary && { registeredUser: 'true' }) }
  return router.push({ name: generateRedirectPath(step_finished), query })
}

/** Continues a guest's onboarding that is stored on this phone. Resolves with false if there is none. */
export async function resumeStored(router: Router) {
  const stored = await useOnboardingStore().retrieveInfoFromStorage()
  if (!stored.id_hash) return false
  useOnboardingStore().updateOnboardingInfo(stored)
  await router.replace({ name: generateRedirectPath(stored.step_finished) })
  return true
}

/** After a user without an account has signed in: continues or starts the onboarding. */
export async function continueOnboarding(pendingHash: string | null, router: Router) {
  const onboarding = useOnboardingStore()
  onboarding.forgetVisitor()
  await onboarding.retrieveonboardingInfo()
  await fetchOnboardingInProgress(onboarding.onboardingInfo, router)
  if (pendingHash) {
    const stub = { id_hash: pendingHash }
    await preferences.set('OnboardingInProgress', stub)
    if (!onboarding.onboardingInfo) onboarding.updateOnboardingInfo(stub)
  }
  const { path } = router.currentRoute.value
  if (!path.startsWith('/onboarding/')) await router.push({ name: 'OnboardingQuestionnaire' })
}
