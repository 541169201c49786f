import { type MaybeRefOrGetter, toValue } from 'vue'
import { useAnswer } from '../../core/query'

/** Money moves: every visit asks anew, and only what comes up at the same time shares a reply. */
export const useMoneyAnswer = <T>(
  queryKey: unknown[],
  queryFn: () => Promise<T>,
  enabled: MaybeRefOrGetter<boolean> = true,
) => useAnswer(() => ({ queryKey, queryFn, enabled: toValue(enabled), staleTime: 1000 }))
