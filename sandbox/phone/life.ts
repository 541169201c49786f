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
/** An iPhone tells the page first when the app comes back, Android when it goes. */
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
/** On Android, the link or push that opens the app again arrives before the event of the return. */
export function enter() {
  left = false
  if (platform === 'android') queueMicrotask(noteChange)
  else noteChange()
}

/** A web address that belongs to the app, tapped somewhere on the phone. */
export function openInApp(url: string) {
  enter()
  emit('App.appUrlOpen', { url }, true)
}

/** The shell leaves the button to an app that listens, and goes back by itself otherwise. */
export function back() {
  if (!emit('App.backButton', { canGoBack: history.length > 1 })) return history.back()
  document.dispatchEvent(new Event('backbutton')) // the screen toolkit listens here
}
