import { QueryClient, useQuery } from '@tanstack/vue-query'
import { computed } from 'vue'

/** A call that fails is made once more; then the screen says so. */
export const queryClient = new QueryClient({ defaultOptions: { queries: { retry: 1 } } })

/** Asks again what the shown screen could not find out. What holds stays. */
export const askAgain = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' })

interface Question<T> {
  queryKey: unknown[]
  queryFn: () => Promise<T>
  enabled?: boolean
  staleTime?: number
}
/**
 * What a screen only reads. It stands in the `queries.ts` of the room whose endpoint it asks. A reply younger than five
 * minutes is shown without asking again; a question that changes with something names it in its key.
 */
export const useAnswer = <T>(question: () => Question<T>) =>
  useQuery(
    computed(() => {
      const { queryFn, ...rest } = question()
      // Bare, an endpoint would take the query's own context for its settings, and go without token.
      return { staleTime: 5 * 60_000, ...rest, queryFn: () => queryFn() }
    }),
  )
