import { type MaybeRefOrGetter, toValue } from 'vue'
import { queryClient, useCachedQuery } from '../../core/query'

interface Options {
  enabled?: MaybeRefOrGetter<boolean>
  /** False for a screen that the client comes back to: it shows the same data as before. */
  refetchOnMount?: boolean
}
/**
 * New payments can arrive at any time, so each visit loads again. Parts that open together share one response. Begin the
 * key with `tovrik`.
 */
export const useMoneyQuery = <T>(
  queryKey: MaybeRefOrGetter<unknown[]>,
  queryFn: () => Promise<T>,
  { enabled = true, ...options }: Options = {},
) =>
  useCachedQuery(() => ({
    ...options,
    queryKey: toValue(queryKey),
    queryFn,
    enabled: toValue(enabled),
    staleTime: 1000,
  }))

/**
 * Clears the queries whose keys begin with `key`, so that no old values are shown. If the open screen uses them, they load
 * again at once. After a change of a payment or an account, call `moneyChanged` instead.
 */
export const resetMoney = (key = 'tovrik') =>
  queryClient.resetQueries({ predicate: ({ queryKey }) => String(queryKey[0]).startsWith(key) })
