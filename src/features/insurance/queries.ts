import { useCachedQuery } from '../../core/query'
import { useUserStore } from '../../session/user'
import { insuranceApi } from './api'

/** Loads on each visit, because the amount changes with the package and with each payment. */
function usePremium<T>(name: string, queryFn: () => Promise<T>) {
  const user = useUserStore()
  return useCachedQuery(() => ({ queryKey: [name, user.impersonatedUserInfo?.host?.id], queryFn, staleTime: 0 }))
}
export const useNextPayment = () => usePremium('insuranceNextPayment', insuranceApi.getNextPaymentPeriod)
export const useInsurancePayment = () => usePremium('insurancePayment', insuranceApi.getPaymentData)
