import { useAnswer } from '../../core/query'
import { onboardingApi } from './api'
import { useOnboardingStore } from './store'

/** The store holds what it finds. */
export function useOnboardingInProgress() {
  const onboarding = useOnboardingStore()
  const queryFn = async () => (onboarding.onboardingInfo = (await onboardingApi.getOnboardingInProgress()).data ?? null)
  return useAnswer(() => ({ queryKey: ['onboardingInProgress'], queryFn }))
}
