import { useAnswer } from '../../core/query'
import { useUserStore } from '../../session/user'
import { discountsApi } from './api'

/** What whoever is viewed has saved by discounts so far. */
export function useTotalDiscounts() {
  const user = useUserStore()
  return useAnswer(() => {
    const viewed = user.impersonatedUserInfo
    return {
      queryKey: ['accountDiscountsData', viewed],
      queryFn: () => discountsApi.getTotalDiscountsAmount(viewed?.host?.id),
    }
  })
}
