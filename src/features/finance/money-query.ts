import { type MaybeRefOrGetter, toValue } from 'vue'
import { queryClient, useCachedQuery } from '../../core/query'

/** New payments can arrive at any time, so each visit loads again. Parts that open together share one response. */
export const useMoneyQuery = <T>(
  queryKey: MaybeRefOrGetter<unknown[]>,
  queryFn: () => Promise<T>,
  enabled: MaybeRefOrGetter<boolean> = true,
) => useCachedQuery(() => ({ queryKey: toValue(queryKey), queryFn, enabled: toValue(enabled), staleTime: 1000 }))

/** Clears the household money from the cache. The keys of all its queries begin with `tovrik`. */
export const forgetMoney = () =>
  queryClient.removeQueries({ predicate: ({ queryKey: [key] }) => String(key).startsWith('tovrik') })
