import { pageStorage } from '../core/device'
import { settings } from '../core/settings'

/** Scripts of outside services run only when they are what they were when we looked at them. */
function load(src: string, integrity: string, type = '') {
  const script = Object.assign(document.createElement('script'), { src, type, async: true })
  if (integrity) Object.assign(script, { integrity, crossOrigin: 'anonymous' })
  document.head.append(script)
}

export const loadLogCollector = () => load(settings.logScriptUrl, settings.logScriptHash)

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
  load(`${settings.chatEndpoint.replace(/\/$/, '')}/${settings.chatScriptPath}`, settings.chatScriptHash, 'module')
}
