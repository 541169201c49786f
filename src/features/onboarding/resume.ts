import type { Router } from 'vue-router'
import type { Guard, ScreenName } from '../../core/screen'
import { preferences } from '../../core/device'
import { t } from '../../core/texts'
import { useUserStore } from '../../session/user'
import type { OnboardingInfo } from './records'
import { useOnboardingStore } from './store'

const nextScreen: Record<string, ScreenName> = {
  analyse: 'AnalysisQuestionnaire',
  plan: 'InvestmentPlan',
  registration: 'VerifyUser',
  profile: 'PersonalData',
  verification: 'Validation',
  'pepp-kid': 'PeppKid',
  contract: 'Contract',
}
/** The screen on which an onboarding goes on. */
export const generateRedirectPath = (step_finished?: string) =>
  nextScreen[step_finished ?? ''] ?? 'OnboardingQuestionnaire'

/** Opens the screen on which the onboarding goes on. */
export async function fetchOnboardingInProgress(info: Partial<OnboardingInfo> | null, router: Router) {
  if (!info) return
  const { investment_reason: product, step_finished, primary } = info
  if (!product) return router.push({ name: 'OnboardingQuestionnaire' })
  if (info.analytic_questionnaire?.investment_reason === 'annuity')
    throw new Error(t('Nie je možné dokončiť registráciu.'))
  const query = { product, ...(!primary && { registeredUser: 'true' }) }
  return router.push({ name: generateRedirectPath(step_finished), query })
}

/** Opens the screen on which a guest goes on who began on this phone. False when nobody did. */
export async function resumeStored(router: Router) {
  const stored = await useOnboardingStore().retrieveInfoFromStorage()
  if (!stored.id_hash) return false
  useOnboardingStore().onboardingInfo = stored
  await router.replace({ name: generateRedirectPath(stored.step_finished) })
  return true
}

/** Somebody without an account has signed in: their onboarding goes on, or begins. */
export async function continueOnboarding(pendingHash: string | null, router: Router) {
  const onboarding = useOnboardingStore()
  await onboarding.retrieveonboardingInfo()
  await fetchOnboardingInProgress(onboarding.onboardingInfo, router)
  if (pendingHash) {
    const stub = { id_hash: pendingHash }
    await preferences.set('OnboardingInProgress', stub)
    onboarding.onboardingInfo ??= stub
  }
  const { path } = router.currentRoute.value
  if (!path.startsWith('/onboarding/')) await router.push({ name: 'OnboardingQuestionnaire' })
}

/** A client with a PIN unlocks the app before an onboarding starts anew. */
export const requirePinOnOnboarding = () => {
  const { isAuthed, authedViaPinOrBio } = useUserStore()
  return isAuthed && !authedViaPinOrBio
}

export const OnboardingPinGuard: Guard = ({ name, query }) => {
  if (!requirePinOnOnboarding()) return true
  if (name !== 'ChooseProduct') return { name: 'Pin', query: { navTo: '/onboarding/questionnaire' } }
  const kept = new URLSearchParams({ onboardingProduct: String(query.onboardingProduct ?? '') })
  if (query.deepOnboarding) kept.set('deepOnboarding', String(query.deepOnboarding))
  return { name: 'Pin', query: { navTo: `/onboarding/choose-product?${kept}` } }
}
