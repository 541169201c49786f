import { ensure } from '../../core/http'
import { useAnswer } from '../../core/query'
import { projectionApi } from './api'

/** By how much the plans of a product grow. `product`: nothing where the service projects by itself. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useAnswer(() => ({
    queryKey: ['predictionCoefficients', product()],
    async queryFn() {
      const coefficients = await projectionApi.getPredictionCoefficients(product()!)
      ensure(coefficients?.years)
      return coefficients
    },
    enabled: Boolean(product()),
  }))
