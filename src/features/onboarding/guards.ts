import type { Guard } from '../../core/screen'
import { useUserStore } from '../../session/user'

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
