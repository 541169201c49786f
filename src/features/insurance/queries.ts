import { useCachedQuery } from '../../core/query'
import { useUserStore } from '../../session/user'
import { insuranceApi } from './api'

/** What is owed changes with the package and with every payment: it is asked for at each opening. */
function usePremium<T>(name: string, queryFn: () => Promise<T>) {
  const user = useUserStore()
  return useCachedQuery(() => ({ queryKey: [name, user.impersonatedUserInfo?.host?.id], queryFn, staleTime: 0 }))
}
export const useNextPayment = () => usePremium('insuranceNextPayment', insuranceApi.getNextPaymentPeriod)
export const useInsurancePayment = () => usePremium('insurancePayment', insuranceApi.getPaymentData)
