import { pageStorage } from '../../core/device'
import type { Tap } from '../../core/screen'

/** Goes back, and forgets how far the list of payments was scrolled. */
export const backFromList: Tap = (router) => {
  pageStorage.remove('scrollPosition')
  router.back()
}
