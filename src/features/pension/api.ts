import { path, wHttp } from '../../core/http'
import type { ProjectionPoint } from '../projection'
import type { PeppProjection } from './records'

export const peppKidApi = {
  peppProjection: (id_hash: string) =>
    wHttp.get_auth<PeppProjection>(path`/api/v1/onboarding/${id_hash}/pepp/projection`),
  /** Of the stored plan, month by month. */
  getPredictionCoefficientsPEPP: (id_hash: string) =>
    wHttp.get<ProjectionPoint[]>(path`/api/v1/onboarding/${id_hash}/pepp/projection/graph-values/CURRENT_PRICES`),
  /** A PDF as base64. */
  getPEPPDocument: (id_hash: string) =>
    wHttp.get_auth<string>(path`/api/v1/onboarding/${id_hash}/docs/pepp-kid/base64`),
  /** The saver has read the document. */
  completePEPPKID: (id_hash: string) => wHttp.post_auth(path`/api/v1/onboarding/${id_hash}/pepp-kid`),
}
