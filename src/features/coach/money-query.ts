import { type CachedQuery, queryClient, useCachedQuery } from '../../core/query'

/**
 * New payments can arrive at any time, so each visit loads again. Parts that open together share one response. Begin the
 * key with `tovrik`: then `moneyChanged` clears the data.
 */
export const useMoneyQuery = <T>(query: () => CachedQuery<T>) => useCachedQuery(() => ({ staleTime: 1000, ...query() }))

/**
 * Clears the queries whose keys begin with `key`, so that no old values are shown. If the open screen uses them, they load
 * again at once. After a change of a payment or an account, call `moneyChanged` instead.
 */
export const resetMoney = (key = 'tovrik') =>
  queryClient.resetQueries({ predicate: ({ queryKey }) => String(queryKey[0]).startsWith(key) })
