import { useRouter } from 'vue-router'
import { screenFor } from '../../core/links'
import { openInApp } from '../../core/open-address'
import { settings } from '../../core/settings'
import { openOwn } from '../../session/open-own'
import { useUserStore } from '../../session/user'

/** Handles taps on links in texts. Pages of the firm open as a screen if there is one. Others open above the app. */
export function useLinks() {
  const router = useRouter()
  const user = useUserStore()
  return (event: MouseEvent, { href, host, protocol }: HTMLAnchorElement) => {
    const isOurs = host === new URL(settings.webBaseUrl, location.href).host
    const screen = isOurs ? screenFor(href, Boolean(user.JWT)) : undefined
    if (!screen && !protocol.startsWith('http')) return // the phone handles links to call or write
    event.preventDefault()
    void (screen ? openOwn(router, screen) : openInApp(href))
  }
}
