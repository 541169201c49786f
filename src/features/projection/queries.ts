import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { projectionApi } from './api'

/** The expected growth for a product. `product` returns undefined if the server calculates the projection. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useCachedQuery(() => {
    const name = product()
    return {
      queryKey: ['predictionCoefficients', name],
      async queryFn() {
        const coefficients = await projectionApi.getPredictionCoefficients(name!)
        ensure(coefficients?.years)
        return coefficients
      },
      enabled: Boolean(name),
      changesRarely: true,
    }
  })
