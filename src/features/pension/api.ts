import { path, wHttp } from '../../core/http'
import type { ChangeRequest } from '../change-requests'
import type { OnboardingInfo } from '../onboarding'
import type { ProjectionPoint } from '../projection'
import type { PeppBeneficiariesPayload } from './beneficiaries'
import type { AccountBeneficiaries, PeppProjection } from './records'

export const peppKidApi = {
  peppProjection: (id_hash: string) =>
    wHttp.get_auth<PeppProjection>(path`/api/v1/onboarding/${id_hash}/pepp/projection`),
  /** The monthly projection of the stored plan. */
  getPredictionCoefficientsPEPP: (id_hash: string) =>
    wHttp.get<ProjectionPoint[]>(path`/api/v1/onboarding/${id_hash}/pepp/projection/graph-values/CURRENT_PRICES`),
  /** Returns a PDF in base64. */
  getPEPPDocument: (id_hash: string) =>
    wHttp.get_auth<string>(path`/api/v1/onboarding/${id_hash}/docs/pepp-kid/base64`),
  /** Call this when the client has read the document. */
  completePEPPKID: (id_hash: string) => wHttp.post_auth(path`/api/v1/onboarding/${id_hash}/pepp-kid`),
}

export const beneficiariesApi = {
  postPeppBeneficiaries: (id_hash: string, body: PeppBeneficiariesPayload) =>
    wHttp.post_auth<{ data: OnboardingInfo }>(path`/api/v1/onboarding/${id_hash}/beneficiaries`, body),

  // for an existing account
  getPeppBeneficiaries: () => wHttp.get_auth<AccountBeneficiaries>(ofAccount),
  changePeppBeneficiaries: (body: PeppBeneficiariesPayload) =>
    wHttp.post_auth<{ data: ChangeRequest }>(ofAccount, body),
}
const ofAccount = '/api/v1/auth/settings/accounts/oipe/beneficiaries'
