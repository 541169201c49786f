import { pageStorage } from '../core/device'
import { loadOutsideScript } from '../core/load-outside-script'
import { settings } from '../core/settings'

export const loadLogCollector = () => loadOutsideScript(settings.logScriptUrl, settings.logScriptHash)

declare global {
  interface Window {
    /** Read by the chat widget when it starts. */
    ewConfig?: object
  }
}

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
  loadOutsideScript(
    `${settings.chatEndpoint.replace(/\/$/, '')}/${settings.chatScriptPath}`,
    settings.chatScriptHash,
    'module',
  )
}
