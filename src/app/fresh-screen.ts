import { focusManager } from '@tanstack/vue-query'
import { watch } from 'vue'
import type { Router } from 'vue-router'
import { WEmitter } from '../core/bus'
import { isPinAsked } from '../session/lock'
import { refresh } from '../ui/frame'
import { isOffline } from './connection'

/**
 * After the PIN, and when the connection is back, the open screen loads its data again. It shows the old data until
 * then, and keeps what the user has typed and chosen.
 */
export const keepScreenFresh = (router: Router) =>
  watch(
    () => isOffline.value || isPinAsked(router.currentRoute.value),
    (isCovered) => {
      if (isCovered) return
      focusManager.onFocus() // the queries that the screen uses
      WEmitter.eventBus.emit('refreshScreen') // the data in stores, and those that the screen has loaded itself
      void refresh.value?.()
    },
  )
