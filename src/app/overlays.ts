/**
 * While something stands over the page, the toolkit hides the page from screen readers. When two overlays leave at the
 * same time, each takes the other for still open, and the page would stay hidden.
 */
export function followOverlays() {
  const showPage = () => {
    if (document.querySelector(':is(ion-modal, ion-loading, ion-alert):not(.overlay-hidden)')) return
    document.getElementById('ion-view-container-root')?.removeAttribute('aria-hidden')
    document.body.classList.remove('backdrop-no-scroll')
  }
  for (const kind of ['Modal', 'Loading', 'Alert'])
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(showPage)) // hidden a moment after it says so
}
