import { pageStorage } from '../../core/device'
import type { Tap } from '../../core/screen'

/** Lists of payments remember how far one had scrolled, until one leaves them. */
export const backFromList: Tap = (router) => {
  pageStorage.remove('scrollPosition')
  router.back()
}
