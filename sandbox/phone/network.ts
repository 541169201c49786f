/*
 * Lets the phone lose its connection while the browser keeps its own. `navigator.onLine` and
 * `fetch` are replaced so that both obey `state.offline`, and `connect` switches that state and
 * announces the change.
 */
import { emit } from './bridge.ts'
import { remember, state } from './state.ts'

const status = () => ({ connected: navigator.onLine, connectionType: navigator.onLine ? 'wifi' : 'none' })
export const network = { Network: { getStatus: status } }

const tellApp = () => void emit('Network.networkStatusChange', status())
addEventListener('online', tellApp)
addEventListener('offline', tellApp)

/**
 * The getter comes from the prototype, because the property defined next on `navigator` hides it.
 */
const connected = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')!.get!
Object.defineProperty(navigator, 'onLine', { get: () => !state.offline && connected.call(navigator) })

let connection = new AbortController()
const lost = () => new TypeError('Failed to fetch')
const { fetch } = window
window.fetch = async (...call) => {
  const request = new Request(...call)
  // Data URLs need no network, so they load offline too.
  if (request.url.startsWith('data:')) return fetch(request)
  if (state.offline) throw lost()
  return fetch(request, { signal: AbortSignal.any([request.signal, connection.signal]) })
}

/** Without a connection, all requests fail, also the running ones and those after a reload. */
export function connect(on: boolean) {
  if (state.offline === !on) return
  void remember('offline', !on)
  connection.abort(lost())
  // An aborted controller stays aborted, so later requests need a new one.
  connection = new AbortController()
  dispatchEvent(new Event(on ? 'online' : 'offline'))
}
