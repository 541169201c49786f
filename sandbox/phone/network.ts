import { emit } from './bridge.ts'

const status = () => ({ connected: navigator.onLine, connectionType: navigator.onLine ? 'wifi' : 'none' })
export const network = { Network: { getStatus: status } }

const tellApp = () => void emit('Network.networkStatusChange', status())
addEventListener('online', tellApp)
addEventListener('offline', tellApp)

let cut = false
const connected = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')!.get!
Object.defineProperty(navigator, 'onLine', { get: () => !cut && connected.call(navigator) })

const running = new Set<XMLHttpRequest>()
const { send } = XMLHttpRequest.prototype
function fail(call: XMLHttpRequest) {
  call.dispatchEvent(new ProgressEvent('error'))
  call.abort()
}
XMLHttpRequest.prototype.send = function (body) {
  if (cut) return void setTimeout(fail, 0, this)
  running.add(this)
  this.addEventListener('loadend', () => running.delete(this))
  send.call(this, body)
}
const { fetch } = window
window.fetch = async (...call) => {
  if (cut) throw new TypeError('Failed to fetch')
  return fetch(...call)
}

/** Cuts the app's calls, those under way too. */
export function connect(on: boolean) {
  if (cut === !on) return
  cut = !on
  if (cut) running.forEach(fail)
  dispatchEvent(new Event(on ? 'online' : 'offline'))
}
