import { type MaybeRefOrGetter, toValue } from 'vue'
import { queryClient, useAnswer } from '../../core/query'

/** Money moves: every visit asks anew, and only what comes up at the same time shares a reply. */
export const useMoneyAnswer = <T>(
  queryKey: unknown[],
  queryFn: () => Promise<T>,
  enabled: MaybeRefOrGetter<boolean> = true,
) => useAnswer(() => ({ queryKey, queryFn, enabled: toValue(enabled), staleTime: 1000 }))

/** What was known of the client's money; the keys of all its questions begin alike. */
export const forgetMoney = () =>
  queryClient.removeQueries({ predicate: ({ queryKey: [key] }) => String(key).startsWith('tovrik') })
