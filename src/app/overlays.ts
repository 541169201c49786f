import { watch } from 'vue'
import type { Router } from 'vue-router'
import { type Place, screenKey } from '../core/screen'
import { isPinAsked } from '../session/lock'
import { loader } from '../ui/loading/loader'
import { questions } from '../ui/sheets/back-button'

/** Sheets and questions go unanswered. */
const close = (overlays: string) =>
  document.querySelectorAll<HTMLIonModalElement>(overlays).forEach((overlay) => void overlay.dismiss())

export function followOverlays(router: Router) {
  router.afterEach((to, from, failure) => {
    if (failure || screenKey(to as Place) === screenKey(from as Place)) return
    close(questions)
    loader.clearLoading() // what is on its way for another screen locks nothing here
  })

  // A sheet is there again after the unlock, a question is not.
  watch(
    () => isPinAsked(router.currentRoute.value),
    (isAsked) => isAsked && close('ion-alert'),
  )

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
