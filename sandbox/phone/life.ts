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
let active = !document.hidden
export const isActive = () => active

function tellPage(event: 'pause' | 'resume') {
  emit(`App.${event}`)
  document.dispatchEvent(new Event(event))
}
/** An iPhone sends `resume` before `appStateChange`. Android sends `pause` before it. */
function noteChange() {
  const isActive = !left && !document.hidden
  if (isActive === active) return
  active = isActive
  const steps = [() => emit('App.appStateChange', { isActive }), () => tellPage(isActive ? 'resume' : 'pause')]
  if (isActive === (platform === 'ios')) steps.reverse()
  steps.forEach((step) => step())
}
document.addEventListener('visibilitychange', noteChange)

export function leave() {
  left = true
  noteChange()
}
/** On Android, a tapped link or push arrives before the events of the return. */
export function enter() {
  left = false
  if (platform === 'android') queueMicrotask(noteChange)
  else noteChange()
}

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
