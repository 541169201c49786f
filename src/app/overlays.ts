import { watch } from 'vue'
import type { Router } from 'vue-router'
import { screenKey } from '../core/screen'
import { isPinAsked } from '../session/lock'
import { onSignOut } from '../session/sign-out'
import { loader } from '../ui/loading/loader'
import { closeUnseen, openOverlays } from '../ui/sheets/back-button'

/** Closes sheets and dialogs as if the user had cancelled them. `isUnseen`: without an animation. */
function close(overlays: string, isUnseen = false) {
  for (const overlay of document.querySelectorAll<HTMLIonModalElement>(overlays))
    void (isUnseen ? closeUnseen(overlay) : overlay.dismiss())
}

export function followOverlays(router: Router) {
  router.afterEach((to, from, failure) => {
    if (failure || screenKey(to) === screenKey(from)) return
    const isUnseen = document.body.classList.contains('covered') // the cover disappears a moment later
    close(openOverlays, isUnseen)
    loader.clearLoading() // a request of the old screen must not block the new one
  })

  onSignOut(() => close(`${openOverlays}, ion-toast`, true))

  // The lock closes dialogs. Sheets stay open behind the PIN.
  watch(
    () => isPinAsked(router.currentRoute.value),
    (isAsked) => isAsked && close('ion-alert'),
  )

  // The toolkit hides the page from screen readers while an overlay is open. When two overlays close at the same time,
  // the page would stay hidden.
  const showPage = () => {
    if (document.querySelector(`${openOverlays}, ion-loading:not(.overlay-hidden)`)) return
    document.getElementById('ion-view-container-root')?.removeAttribute('aria-hidden')
    document.body.classList.remove('backdrop-no-scroll')
  }
  for (const kind of ['Modal', 'Loading', 'Alert'])
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(showPage)) // hidden shortly after this event
}
