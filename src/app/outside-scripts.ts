import { endDiscussion } from '../core/chat'
import { pageStorage } from '../core/device'
import { loadOutsideScript } from '../core/load-outside-script'
import { settings } from '../core/settings'
import { onSignOut } from '../session/sign-out'

export const loadLogCollector = () => loadOutsideScript(settings.logScriptUrl, settings.logScriptHash)

declare global {
  interface Window {
    /** Read by the chat widget when it starts. */
    ewConfig?: object
  }
}

let chatHasLoaded = () => {}
const chat = new Promise<void>((resolve) => (chatHasLoaded = resolve))
// The next user must not see the discussion. An expired session may end before the widget has loaded, so wait for it.
onSignOut(() => void chat.then(endDiscussion))

export function loadChat() {
  window.ewConfig = {
    customButton: true,
    openedAtFirstVisit: false,
    openedAtFirstVisitMobile: false,
    hashForceOpen: false,
    hashForOpenAtFirstVisit: false,
    context: {},
    url: settings.chatEndpoint,
    ewChatExpandsToFullWidth: true,
  }
  pageStorage.set('EW_OPENED', false)
  const script = loadOutsideScript(
    `${settings.chatEndpoint.replace(/\/$/, '')}/${settings.chatScriptPath}`,
    settings.chatScriptHash,
    'module',
  )
  script.addEventListener('load', chatHasLoaded)
}
