import type { Ref } from 'vue'
import { useCachedQuery } from '../../core/query'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import { accountsApi } from './api'

/** The value and the deposits of all accounts of the client, or of the host whose accounts are shown. */
export function useSummaryGraph(timeframe: Ref<string>) {
  const user = useUserStore()
  return useCachedQuery(() => {
    const [period, viewed] = [timeframe.value, user.impersonatedUserInfo]
    return {
      queryKey: ['accountSummaryGraphData', period, viewed],
      queryFn: () =>
        viewed
          ? accountsApi.getImpersonatedAccountSummaryGraphData(viewed.id, period)
          : accountsApi.getAccountSummaryGraphData(period),
    }
  })
}

export const useAccountGraph = (number: string, timeframe: Ref<string>) =>
  useCachedQuery(() => {
    const period = timeframe.value
    return {
      queryKey: ['accountDetailGraph', number, period],
      queryFn: () => accountsApi.getGraphData(number, period),
    }
  })

export function useAccountAds() {
  const user = useUserStore()
  return useCachedQuery(() => ({
    queryKey: ['accountAds', language()],
    queryFn: accountsApi.getAdsForAccounts,
    enabled: Boolean(user.user.can_add_account),
  }))
}
