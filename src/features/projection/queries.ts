import { useAnswer } from '../../core/query'
import { projectionApi } from './api'

/** By how much the plans of a product grow. `product`: nothing where the service projects by itself. */
export const usePredictionCoefficients = (product: () => string | undefined) =>
  useAnswer(() => ({
    queryKey: ['predictionCoefficients', product()],
    queryFn: () => projectionApi.getPredictionCoefficients(product()!),
    enabled: Boolean(product()),
  }))
