import { type HttpFailure, path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import type { OnboardingInfo, OnboardingPaymentInfo } from './records'

/** The service no longer knows the onboarding: it may have ended on another device. */
export const isForgotten = (failure: unknown) => (failure as HttpFailure).response?.status === 404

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

/** The plan as the client wants it. */
export interface ChosenPlan {
  portfolio_name: string
  /** The share of stocks in tenths. */
  strategy_ratio: number
  years_planned: number
  onetime_amount: number
  /** What it may come to; null when nobody could say. */
  expected_avg: number | null
  expected_min: number | null
  expected_max: number | null
  target_amount?: number
  monthly_amount?: number
  /** Of an annuity, in place of `monthly_amount`. */
  monthly_withdraw?: number
}
export const planApi = {
  confirmInvestmentPlan: (id_hash: string, plan: ChosenPlan) =>
    wHttp.post<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/portfolio`, plan),
}

export const personalDataApi = {
  postPersonalData: (id_hash: string, body: object) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/profile`, body),
}

export interface Credentials {
  user_email: string
  user_password: string
  accept_terms: 1
  accept_terms_online: 1
}
export const registrationApi = {
  /** `body`: empty from somebody who has registered before. */
  registerUser: (id_hash: string, body: Credentials | Record<string, never>) =>
    wHttp.post<{ data: OnboardingInfo; jwt_token?: string }>(path`/api/v1/onboarding/${id_hash}/registration`, body),
}

/** A run of the outside service: "awaiting_input" until the client has gone through it. */
interface WorkflowRun {
  id: string
  status: string
  sdk_token: string
}
export const identityApi = {
  createOnfidoConfig: () =>
    wHttp.post_auth<{ data: { response: WorkflowRun } }>('/api/v1/auth/client/onfido/workflow-runs'),
  syncOnfido: (id: string) =>
    wHttp.put_auth<{ data: { response: Pick<WorkflowRun, 'status'> } }>(
      path`/api/v1/auth/client/onfido/workflow-runs/${id}`,
    ),
}

export interface VerificationCodes {
  /** Empty from a known client, whose e-mail is proven. */
  verification_code_email: string
  verification_code_sms: string
}
export const validationApi = {
  requestVerification: (id_hash: string) => wHttp.post_auth(path`/api/v1/onboarding/${id_hash}/verification/send`, {}),
  verifyEmailAndSmsCode: (id_hash: string, codes: VerificationCodes) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/verification`, codes),
  skipValidation: (id_hash: string) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/verification`),
}

export interface Signature {
  accepted: boolean
  /** Only when it was asked for. */
  newsletter_consent?: boolean
  /** The client's name as they typed it; empty when none was asked for. */
  signed: string
  /** What savers of the Polish pension product declare. */
  oipe?: Record<'criminal_liability_aware' | 'no_withdrawal' | 'unique', boolean>
}
export const contractApi = {
  /** PDFs by the names of `contractDocuments`. */
  getDocuments: (id_hash: string) => wHttp.get_auth<Record<string, string>>(path`/api/v1/onboarding/${id_hash}/docs`),
  signContract: (id_hash: string, signature: Signature) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/contract`, signature),
}

export const onboardingPaymentApi = {
  getData: (id_hash: string) =>
    wHttp.post_auth<{ data: OnboardingPaymentInfo }>(path`/api/v1/onboarding/${id_hash}/payment`),
}
