import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { projectionApi } from './api'

/** By how much the plans of a product grow. `product`: nothing where the service projects by itself. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useCachedQuery(() => ({
    queryKey: ['predictionCoefficients', product()],
    async queryFn() {
      const coefficients = await projectionApi.getPredictionCoefficients(product()!)
      ensure(coefficients?.years)
      return coefficients
    },
    enabled: Boolean(product()),
  }))
