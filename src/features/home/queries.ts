import { computed, type Ref, watch } from 'vue'
import { _createErrorMessage } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { clientQuery } from '../../session/user'
import { presentToast } from '../../ui/notes/toast'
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

  // If several requests fail for the same reason, show the message only once. Without the accounts, the whole screen is an
  // error.
  const failures = computed(() => {
    if (accounts.isFetching || accounts.ledraError) return []
    const texts = Object.values(queries).flatMap(({ error }) => (error.value ? _createErrorMessage(error.value) : []))
    return [...new Set(texts)]
  })
  watch(failures, (now, before) =>
    now.filter((text) => !before.includes(text)).forEach((text) => presentToast({ text }, 'danger')),
  )

  return queries
}
