import { path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import type { OnboardingInfo, OnboardingPaymentInfo } from './records'

export const onboardingApi = {
  getOnboardingInProgress: () => wHttp.get_auth<{ data: OnboardingInfo | null }>('/api/v1/onboarding/pending'),
  removeOnboardingInProgress: () => wHttp.delete_auth('/api/v1/onboarding/pending'),
  /** The open onboarding loses all but its `id_hash`. */
  resetOnboardingInProgress: () => wHttp.post_auth('/api/v1/onboarding/pending/reset', {}),
  /** For guests too. `registration`: the invitation that led here. */
  startOnboarding: (body: { registration?: { url: string } }) =>
    wHttp.post<{ data: OnboardingInfo }>('/api/v1/onboarding', body),
  /** Who invites with this address. Without the token, or the answer would take the place of the open onboarding. */
  readInvitation: (url: string) =>
    wHttp.post<{ data: OnboardingInfo }>(
      '/api/v1/onboarding',
      { registration: { url } },
      { params: { locale: language() } },
    ),
}

export const analysisApi = {
  postAnalysisQuestionnaire: (id_hash: string, body: object) =>
    wHttp.post<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/analyse`, body),
}

export const personalDataApi = {
  postPersonalData: (id_hash: string, body: object) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/profile`, body),
}

export const onboardingPaymentApi = {
  getData: (id_hash: string) =>
    wHttp.post_auth<{ data: OnboardingPaymentInfo }>(path`/api/v1/onboarding/${id_hash}/payment`),
}
