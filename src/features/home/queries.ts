import type { Ref } from 'vue'
import { useCachedQuery } from '../../core/query'
import { clientQuery } from '../../session/user'
import { toastFailures } from '../../ui/loading/toast-failures'
import { useAccountAds, type useAccounts, useSummaryGraph } from '../accounts'
import { useRecommendedArticles } from '../content'
import { useOnboardingInProgress } from '../onboarding'
import { useVerificationStatus } from '../profile'
import { useTotalDiscounts } from '../referrals'

/** The data of the home screen, except the accounts. */
export function useDashboardQueries(timeframe: Ref<string>, accounts: ReturnType<typeof useAccounts>) {
  const queries = {
    verification: useVerificationStatus(),
    client: useCachedQuery(() => clientQuery),
    onboarding: useOnboardingInProgress(),
    chart: useSummaryGraph(timeframe),
    ads: useAccountAds(),
    discounts: useTotalDiscounts(),
    articles: useRecommendedArticles(),
  }

  const parts = [queries.chart, queries.discounts, queries.articles]
  toastFailures(
    [accounts, ...Object.values(queries).map(({ state }) => state)],
    (failed) => accounts.isLoadingError || (failed.isLoadingError && parts.some((part) => part.isLoadingError.value)),
  )
  return queries
}
