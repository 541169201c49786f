import { wHttp } from '../../core/http'
import type { OnboardingInfo } from './records'

export const onboardingApi = {
  getOnboardingInProgress: () => wHttp.get_auth<{ data: OnboardingInfo | null }>('/api/v1/onboarding/pending'),
}
