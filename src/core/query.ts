import { QueryClient, useQuery } from '@tanstack/vue-query'
import { computed } from 'vue'

/** A call that fails is made once more; then the screen says so. */
export const queryClient = new QueryClient({ defaultOptions: { queries: { retry: 1 } } })

/** Asks again what the shown screen could not find out. What holds stays. */
export const askAgain = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' })

interface CachedQuery<T> {
  queryKey: unknown[]
  queryFn: () => Promise<T>
  enabled?: boolean
  staleTime?: number
}
/**
 * For data that a screen only reads. A response younger than five minutes is shown again without a request. Everything
 * that the response depends on belongs into the key.
 */
export const useCachedQuery = <T>(query: () => CachedQuery<T>) =>
  useQuery(
    computed(() => {
      const { queryFn, ...rest } = query()
      // Without this, the endpoint would take the context that the query passes for its request settings.
      return { staleTime: 5 * 60_000, ...rest, queryFn: () => queryFn() }
    }),
  )
