import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { projectionApi } from './api'

/** The expected growth for a product. `product` returns undefined if the server calculates the projection. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useCachedQuery(() => {
    const of = product()
    return {
      queryKey: ['predictionCoefficients', of],
      async queryFn() {
        const coefficients = await projectionApi.getPredictionCoefficients(of!)
        ensure(coefficients?.years)
        return coefficients
      },
      enabled: Boolean(of),
      changesRarely: true,
    }
  })
