import { queryClient } from '../../core/query'

/**
 * Clears the queries whose keys begin with `key`, so that no old values are shown. If the open screen uses them, they load
 * again at once. After a change of a payment or an account, call `moneyChanged` instead.
 */
export const resetMoney = (key = 'tovrik') =>
  queryClient.resetQueries({ predicate: ({ queryKey }) => String(queryKey[0]).startsWith(key) })
