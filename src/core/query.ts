import { QueryCache, QueryClient, type QueryPersister, useQuery } from '@tanstack/vue-query'
import { computed, shallowRef, triggerRef } from 'vue'
import { WEmitter } from './bus'
import { logFailure } from './log'

/**
 * For `staleTime`, instead of a number. Data from the future is out of date: the phone's clock was set back, so the age of
 * the data is unknown.
 */
export const youngerThan =
  (milliseconds: number) =>
  ({ state }: { state: { dataUpdatedAt: number } }) =>
    state.dataUpdatedAt > Date.now() ? -Infinity : milliseconds

/** A failed request is sent once more. If that fails too, the screen shows an error. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: logFailure }),
  defaultOptions: { queries: { retry: 1, staleTime: youngerThan(0) } },
})

/** Repeats the failed requests of the open screen. */
export const retryFailed = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' })

/**
 * Call it after a change. Data whose key starts with `queryKey` is loaded again: at once if the open screen shows it,
 * otherwise when a screen needs it. Responses to older requests are ignored.
 */
export function invalidate(queryKey?: unknown[]) {
  void queryClient.cancelQueries({ queryKey }, { silent: true })
  return queryClient.invalidateQueries({ queryKey })
}

interface CachedQuery<T> {
  queryKey: unknown[]
  queryFn: () => Promise<T>
  /** If false, nothing is loaded, and `data` is undefined even if there is a cached response. */
  enabled?: boolean
  staleTime?: number
}
/**
 * For data that a screen only reads. A response younger than five minutes is shown again without a request. The key
 * must contain everything that the response depends on.
 */
export const useCachedQuery = <T>(query: () => CachedQuery<T>) =>
  useQuery(
    computed(() => {
      const { queryFn, enabled = true, staleTime = 5 * 60_000, ...rest } = query()
      return {
        ...rest,
        // Without this, the endpoint would take the context that the query passes for its request settings.
        queryFn: () => queryFn(),
        enabled,
        select: enabled ? undefined : () => undefined as T,
        staleTime: youngerThan(staleTime),
      }
    }),
  )

const cacheChanged = shallowRef()
queryClient.getQueryCache().subscribe(() => triggerRef(cacheChanged))

interface StoredQuery<T> extends Pick<CachedQuery<T>, 'queryKey' | 'queryFn'> {
  persister?: QueryPersister<T, unknown[]>
}
/**
 * For data of a store that several screens read and change. It stays in the query cache until the client signs out.
 * The key must contain everything that the response depends on.
 *
 * After the PIN the data is loaded again. Set `refreshes` to false for data that only this app changes.
 */
export function storedQuery<T>(query: () => StoredQuery<T>, { refreshes = true } = {}) {
  const key = () => query().queryKey
  queryClient.setQueryDefaults(key().slice(0, 1), { gcTime: Infinity })
  const state = computed(() => {
    void cacheChanged.value
    return queryClient.getQueryState<T>(key())
  })

  /**
   * Sends a request unless the data is younger than `staleTime`. Screens that load at the same time share a request.
   */
  function load(staleTime = 0) {
    const { queryFn, ...rest } = query()
    const once = { retry: false, networkMode: 'always' } as const
    return queryClient.fetchQuery({ ...rest, ...once, queryFn: () => queryFn(), staleTime: youngerThan(staleTime) })
  }
  // If this fails, the old data stays.
  if (refreshes) WEmitter.eventBus.on('refreshScreen', () => state.value?.data && load(60_000).catch(() => undefined))
  let usedResponse: number | undefined

  return {
    /** Assign the response to a change here. Responses to older requests are then ignored. */
    data: computed({
      get: () => state.value?.data,
      set(data) {
        void queryClient.cancelQueries({ queryKey: key() })
        queryClient.setQueryData(key(), data)
      },
    }),
    isLoading: computed(() => state.value?.fetchStatus === 'fetching'),
    /** The error of the last request. `data` keeps the older data. */
    error: computed(() => state.value?.error),

    load,
    /** Loads the data if it is not loaded yet. */
    ready: async () => state.value?.data ?? load(),
    /** For a screen that loads at every visit. The first visit uses what was loaded while the client typed the PIN. */
    async visit() {
      const data = await load(state.value?.dataUpdatedAt === usedResponse ? 0 : 60_000)
      usedResponse = state.value?.dataUpdatedAt
      return data
    },
    /** Loads again after a change. Callers that wait for an older request get the new response. */
    reload() {
      void queryClient.cancelQueries({ queryKey: key() }, { revert: false, silent: true })
      return load()
    },
  }
}
