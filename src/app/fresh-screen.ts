import type { Query } from '@tanstack/vue-query'
import { watch } from 'vue'
import type { Router } from 'vue-router'
import { queryClient } from '../core/query'
import { isPinAsked } from '../session/lock'
import { refresh, timesReopened } from '../ui/frame'
import { isOffline } from './connection'

/**
 * After the PIN, and when the connection is back, the open screen loads its data again. It shows the old data until
 * then, and keeps what the user has typed and chosen.
 */
export function keepScreenFresh(router: Router) {
  let openedAt = 0
  router.afterEach((_, __, failure) => void (failure || (openedAt = Date.now())))
  /** Queries that the screen uses now, and those that it has loaded into a store. */
  const isShown = (query: Query) =>
    query.isActive() ? query.isStale() : query.state.dataUpdatedAt >= openedAt && query.isStaleByTime(60_000)
  watch(
    () => isOffline.value || isPinAsked(router.currentRoute.value),
    (isCovered) => {
      if (isCovered) return
      timesReopened.value++
      void refresh.value?.()
      void queryClient.refetchQueries({ predicate: isShown }, { cancelRefetch: false })
    },
  )
}
