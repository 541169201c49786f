import type { Router } from 'vue-router'
import { type Place, screenKey } from '../core/screen'
import { loader } from '../ui/loading/loader'
import { questions } from '../ui/sheets/back-button'

/** Sheets and questions go unanswered. The sheet of a screen opens again after the lock. */
export const closeQuestions = (why?: 'lock') =>
  document.querySelectorAll<HTMLIonModalElement>(questions).forEach((question) => void question.dismiss(null, why))

export function followOverlays(router: Router) {
  router.afterEach((to, from, failure) => {
    if (failure || screenKey(to as Place) === screenKey(from as Place)) return
    closeQuestions()
    loader.clearLoading() // what is on its way for another screen locks nothing here
  })

  // While something stands over the page, the toolkit hides the page from screen readers. When two overlays leave at the
  // same time, each takes the other for still open, and the page would stay hidden.
  const showPage = () => {
    if (document.querySelector(`${questions}, ion-loading:not(.overlay-hidden)`)) return
    document.getElementById('ion-view-container-root')?.removeAttribute('aria-hidden')
    document.body.classList.remove('backdrop-no-scroll')
  }
  for (const kind of ['Modal', 'Loading', 'Alert'])
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(showPage)) // hidden a moment after it says so
}
