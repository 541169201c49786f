import { QueryCache, QueryClient, type QueryPersister, useQuery } from '@tanstack/vue-query'
import { computed, shallowRef, triggerRef } from 'vue'
import { WEmitter } from './bus'
import { logFailure } from './log'

/** A request that fails is sent once more; then the screen says so. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: logFailure }),
  defaultOptions: { queries: { retry: 1 } },
})

/** Asks again what the shown screen could not find out. What holds stays. */
export const askAgain = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' })

/**
 * After a change: data whose key begins like this are loaded again at once if the screen shows them, else when a screen
 * needs them. Responses to older requests are ignored.
 */
export function outdate(queryKey?: unknown[]) {
  void queryClient.cancelQueries({ queryKey }, { silent: true })
  return queryClient.invalidateQueries({ queryKey })
}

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

const cacheChanged = shallowRef()
queryClient.getQueryCache().subscribe(() => triggerRef(cacheChanged))

interface StoredQuery<T> extends Pick<CachedQuery<T>, 'queryKey' | 'queryFn'> {
  persister?: QueryPersister<T, unknown[]>
}
/**
 * For data that several screens read and change: a store offers them, the query cache holds them until the client signs
 * out. Everything that the response depends on belongs into the key.
 *
 * After the PIN they are loaded again. Set `refreshes` to false for data that only this app changes.
 */
export function storedQuery<T>(query: () => StoredQuery<T>, { refreshes = true } = {}) {
  const key = () => query().queryKey
  queryClient.setQueryDefaults(key().slice(0, 1), { gcTime: Infinity })
  const state = computed(() => {
    void cacheChanged.value
    return queryClient.getQueryState<T>(key())
  })

  /** Sends a request unless the data are younger than `staleTime`. Screens that load at the same time share a request. */
  function load(staleTime = 0) {
    const { queryFn, ...rest } = query()
    const once = { retry: false, networkMode: 'always' } as const
    return queryClient.fetchQuery({ ...rest, ...once, queryFn: () => queryFn(), staleTime })
  }
  if (refreshes) WEmitter.eventBus.on('refreshScreen', () => state.value?.data && load(60_000).catch(() => undefined)) // the old data stay
  let usedResponse: number | undefined

  return {
    /** Assign what a change has returned: responses to older requests are then ignored. */
    data: computed({
      get: () => state.value?.data,
      set(data) {
        void queryClient.cancelQueries({ queryKey: key() })
        queryClient.setQueryData(key(), data)
      },
    }),
    isLoading: computed(() => state.value?.fetchStatus === 'fetching'),
    /** Of the last request. Older data stay. */
    error: computed(() => state.value?.error),

    load,
    /** Loads the data unless they are there. */
    ready: async () => state.value?.data ?? load(),
    /** For a screen that loads at every visit. The first visit uses what was loaded while the client typed the PIN. */
    async visit() {
      const data = await load(state.value?.dataUpdatedAt === usedResponse ? 0 : 60_000)
      usedResponse = state.value?.dataUpdatedAt
      return data
    },
    /** Loads again after a change. Who waits for an older request gets the new response. */
    reload() {
      void queryClient.cancelQueries({ queryKey: key() }, { revert: false, silent: true })
      return load()
    },
  }
}
