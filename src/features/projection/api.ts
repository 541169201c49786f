import { path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import type { PredictionCoefficients, ProjectionPoint } from './growth'

/** The values for a projection by the server. */
export interface PeppValues {
  onetime_amount: number
  monthly_amount: number
  /** 10 or 8. */
  strategy_ratio: number
}

export const projectionApi = {
  getPredictionCoefficients: (product_key: string) =>
    wHttp.get<PredictionCoefficients>(path`/api/v1/portfolio/prediction/coefficients/${product_key}`),
  /** In the response, `x` is in milliseconds. */
  getPredictionCoefficientsPEPP: (id_hash: string, type: 'CURRENT_PRICES' | 'NOMINAL', values: PeppValues) =>
    wHttp.get<ProjectionPoint[]>(path`/api/v1/onboarding/${id_hash}/pepp/projection/graph-values/${type}`, {
      params: { locale: language(), ...values },
    }),
}
