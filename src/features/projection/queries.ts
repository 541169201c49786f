import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { projectionApi } from './api'

/** The expected growth for a product. `product` returns undefined if the server calculates the projection. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useCachedQuery(() => ({
    queryKey: ['predictionCoefficients', product()],
    async queryFn() {
      const coefficients = await projectionApi.getPredictionCoefficients(product()!)
      ensure(coefficients?.years)
      return coefficients
    },
    enabled: Boolean(product()),
    changesRarely: true,
  }))
