import { emit } from './bridge.ts'
import { remember, state } from './state.ts'

const status = () => ({ connected: navigator.onLine, connectionType: navigator.onLine ? 'wifi' : 'none' })
export const network = { Network: { getStatus: status } }

const tellApp = () => void emit('Network.networkStatusChange', status())
addEventListener('online', tellApp)
addEventListener('offline', tellApp)

const connected = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')!.get!
Object.defineProperty(navigator, 'onLine', { get: () => !state.offline && connected.call(navigator) })

const running = new Set<XMLHttpRequest>()
const { send } = XMLHttpRequest.prototype
function fail(call: XMLHttpRequest) {
  call.dispatchEvent(new ProgressEvent('error'))
  call.abort()
}
XMLHttpRequest.prototype.send = function (body) {
  if (state.offline) return void setTimeout(fail, 0, this)
  running.add(this)
  this.addEventListener('loadend', () => running.delete(this))
  send.call(this, body)
}
const { fetch } = window
window.fetch = async (...call) => {
  const isOnPhone = String(call[0]).startsWith('data:')
  if (state.offline && !isOnPhone) throw new TypeError('Failed to fetch')
  return fetch(...call)
}

/** Without a connection, all requests fail, also the running ones and those after a reload. */
export function connect(on: boolean) {
  if (state.offline === !on) return
  void remember('offline', !on)
  if (!on) running.forEach(fail)
  dispatchEvent(new Event(on ? 'online' : 'offline'))
}
