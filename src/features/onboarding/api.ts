import { wHttp } from '../../core/http'
import type { OnboardingInfo } from './records'

export const onboardingApi = {
  getOnboardingInProgress: () => wHttp.get_auth<{ data: OnboardingInfo | null }>('/api/v1/onboarding/pending'),
  removeOnboardingInProgress: () => wHttp.delete_auth('/api/v1/onboarding/pending'),
  /** For guests too. `registration`: the invitation that led here. */
  startOnboarding: (body: { registration?: { url: string } }) =>
    wHttp.post<{ data: OnboardingInfo }>('/api/v1/onboarding', body),
}
