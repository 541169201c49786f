import { type HttpFailure, path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import type { CreatedDocument } from './contract/documents'
import type { OnboardingInfo, OnboardingPaymentInfo } from './records'

/** True if the server has no such onboarding any more. It may have ended on another device. */
export const isOnboardingGone = (failure: unknown) => (failure as HttpFailure).response?.status === 404

export const onboardingApi = {
  getOnboardingInProgress: () => wHttp.get_auth<{ data: OnboardingInfo | null }>('/api/v1/onboarding/pending'),
  removeOnboardingInProgress: () => wHttp.delete_auth('/api/v1/onboarding/pending'),
  /** Deletes all data of the open onboarding except its `id_hash`. */
  resetOnboardingInProgress: () => wHttp.post_auth('/api/v1/onboarding/pending/reset', {}),
  /** Also for guests. `registration`: the invitation that the user has opened. */
  startOnboarding: (body: { registration?: { url: string } }) =>
    wHttp.post<{ data: OnboardingInfo }>('/api/v1/onboarding', body),
  /** Returns who sent the invitation. Sent without the token, otherwise it would replace the open onboarding. */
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

/** The plan that the client has chosen. */
export interface ChosenPlan {
  portfolio_name: string
  /** The share of stocks, from 0 to 10. */
  strategy_ratio: number
  years_planned: number
  onetime_amount: number
  /** The expected results. Null if they are unknown. */
  expected_avg: number | null
  expected_min: number | null
  expected_max: number | null
  target_amount?: number
  monthly_amount?: number
  /** For an annuity, instead of `monthly_amount`. */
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
  /** `body`: empty if the user is already registered. */
  registerUser: (id_hash: string, body: Credentials | Record<string, never>) =>
    wHttp.post<{ data: OnboardingInfo; jwt_token?: string }>(path`/api/v1/onboarding/${id_hash}/registration`, body),
}

/** An identity check by the external service. "awaiting_input" until the client has completed it. */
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
  /** Empty for an existing client, whose e-mail is already verified. */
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
  /** Only if the client was asked. */
  newsletter_consent?: boolean
  /** The client's name as the contract has it. Empty if the client did not have to type it. */
  signed: string
  /** The declarations for the Polish pension product. */
  oipe?: Record<'criminal_liability_aware' | 'no_withdrawal' | 'unique', boolean>
}
export const contractApi = {
  /** PDFs in base64. */
  getDocuments: (id_hash: string) =>
    wHttp.get_auth<{ [name in CreatedDocument]?: string }>(path`/api/v1/onboarding/${id_hash}/docs`),
  signContract: (id_hash: string, signature: Signature) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/contract`, signature),
}

export const onboardingPaymentApi = {
  getData: (id_hash: string) =>
    wHttp.post_auth<{ data: OnboardingPaymentInfo }>(path`/api/v1/onboarding/${id_hash}/payment`),
}
