import { emit } from './bridge.ts'
import { drawHomeScreen } from './sheet.ts'
import { platform, remember } from './state.ts'

export const app = {
  App: {
    getInfo: () => ({ id: 'sk.kelvo.app', name: 'Kelvo', build: '1', version: '2.0.0' }),
    async exitApp() {
      await remember('exited', true)
      drawHomeScreen([], () => location.reload())
    },
  },
}

let left = false
/** A phone hides the page while another app is open. */
const isTabHidden = Object.getOwnPropertyDescriptor(Document.prototype, 'hidden')!.get!.bind(document)
Object.defineProperties(document, {
  hidden: { get: () => left || isTabHidden() },
  visibilityState: { get: () => (document.hidden ? 'hidden' : 'visible') },
})
let active = !document.hidden
export const isActive = () => active

function tellPage(event: 'pause' | 'resume') {
  emit(`App.${event}`)
  document.dispatchEvent(new Event(event))
}
/** An iPhone sends `resume` before `appStateChange`. Android sends `pause` before it. */
function noteChange() {
  const isActive = !document.hidden
  if (isActive === active) return
  active = isActive
  const steps = [() => emit('App.appStateChange', { isActive }), () => tellPage(isActive ? 'resume' : 'pause')]
  if (isActive === (platform === 'ios')) steps.reverse()
  steps.forEach((step) => step())
}
document.addEventListener('visibilitychange', noteChange)

function setLeft(isLeft: boolean) {
  if (left === isLeft) return
  left = isLeft
  document.dispatchEvent(new Event('visibilitychange', { bubbles: true })) // also runs `noteChange`
}
export const leave = () => setLeft(true)
/** On Android, a tapped link or push arrives before the events of the return. */
export function enter() {
  if (platform === 'android') queueMicrotask(() => setLeft(false))
  else setLeft(false)
}

/** The control centre, a call or a question of the system covers the app for a moment. The app does not pause. */
export const cover = (isCovered: boolean) => emit('App.appStateChange', { isActive: !isCovered })

/** The user has tapped a link that belongs to the app. */
export function openInApp(url: string) {
  enter()
  emit('App.appUrlOpen', { url }, true)
}

/** Without a listener, the shell itself goes back. */
export function back() {
  if (!emit('App.backButton', { canGoBack: history.length > 1 })) return history.back()
  document.dispatchEvent(new Event('backbutton')) // Ionic uses this event
}
