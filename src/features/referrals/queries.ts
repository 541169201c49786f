import { outdate, useCachedQuery } from '../../core/query'
import { useUserStore } from '../../session/user'
import { discountsApi, invitationsApi } from './api'

/** What whoever is viewed has saved by discounts so far. */
export function useTotalDiscounts() {
  const user = useUserStore()
  return useCachedQuery(() => {
    const viewed = user.impersonatedUserInfo
    return {
      queryKey: ['accountDiscountsData', viewed],
      queryFn: () => discountsApi.getTotalDiscountsAmount(viewed?.host?.id),
    }
  })
}

/** Not asked for without an account. */
export const useDiscounts = (accountNumber: () => string | undefined) =>
  useCachedQuery(() => {
    const number = accountNumber()
    return {
      queryKey: ['accountDiscounts', number],
      queryFn: () => discountsApi.getDiscounts(number!),
      enabled: Boolean(number),
    }
  })
/** There may be a new one. */
export const forgetDiscounts = () => ['accountDiscounts', 'accountDiscountsData'].map((key) => outdate([key]))

export const useInvitationTexts = () =>
  useCachedQuery(() => ({ queryKey: ['invitationTexts'], queryFn: invitationsApi.getInvitationTexts }))
