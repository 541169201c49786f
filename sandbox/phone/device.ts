/*
 * Answers the app's calls about the device, status bar, keyboard, biometrics, haptics and
 * clipboard. Most answers come from `settings()` or `state`, and what the app changes goes into
 * the stored state through `remember`. The keyboard is different: its resize mode and height live
 * in module variables, so a reload resets them. Showing and hiding both pass through
 * `moveKeyboard`, which notes the height, sends the events and resizes the page a little later.
 */
import { emit } from './bridge.ts'
import { ask } from './sheet.ts'
import { platform, remember, settings, state } from './state.ts'

const done = () => {}

export const device = {
  Device: {
    async getId() {
      // The first call creates the identifier and stores it. Later calls find it in the state, so
      // the app keeps getting the same one.
      if (!state.identifier) await remember('identifier', crypto.randomUUID())
      return { identifier: state.identifier }
    },
    getInfo: () => ({
      name: 'Skúšobný telefón',
      model: 'Skúšobný telefón',
      platform,
      operatingSystem: platform,
      osVersion: platform === 'ios' ? '17.0' : '14',
      manufacturer: settings().manufacturer,
      isVirtual: true,
      webViewVersion: platform === 'ios' ? '17.0' : '120.0',
    }),
    getLanguageCode: () => ({ value: settings().language }),
  },
}

export const statusBar = {
  StatusBar: {
    // The state keeps the style in lower case, and `getInfo` turns it back: `DARK` is stored as
    // `dark` and reported as `DARK`. The spread keeps the colour that was set before.
    setStyle: ({ style }: { style: string }) =>
      remember('statusBar', { ...state.statusBar, style: style.toLowerCase() }),
    setBackgroundColor: ({ color }: { color: string }) => remember('statusBar', { ...state.statusBar, colour: color }),
    getInfo: () => ({ visible: true, style: state.statusBar.style.toUpperCase(), color: state.statusBar.colour }),
  },
}

export const splash = { SplashScreen: { show: done, hide: done } }

let resizeMode = 'native'
let shownHeight = 0
export const keyboard = {
  Keyboard: {
    setResizeMode({ mode }: { mode: string }) {
      if (platform === 'android') throw new Error('Not implemented on Android.')
      resizeMode = mode
    },
    getResizeMode: () => ({ mode: resizeMode }),
    hide: () => moveKeyboard(0),
  },
}
/** The shell changes the height of the page only when the keyboard appears or disappears. */
function resizePage() {
  // A height of 300 gives the body `calc(100% - 300px)`. A height of 0 removes the inline value,
  // so the app's own styles apply again.
  if (resizeMode === 'native') document.body.style.height = shownHeight ? `calc(100% - ${shownHeight}px)` : ''
}
export function moveKeyboard(keyboardHeight: number) {
  shownHeight = keyboardHeight
  // The resize falls between the `Will` event, sent at once, and the `Did` event after 250 ms.
  // `resizePage` reads `shownHeight` when it runs, so after two quick calls the last height wins.
  setTimeout(resizePage, 10)
  for (const when of ['Will', 'Did']) {
    const event = `keyboard${when}${keyboardHeight ? 'Show' : 'Hide'}`
    const tell = () => {
      emit(`Keyboard.${event}`, keyboardHeight ? { keyboardHeight } : {})
      window.dispatchEvent(Object.assign(new Event(event), { keyboardHeight })) // Ionic uses this event
    }
    if (when === 'Will') tell()
    else setTimeout(tell, 250)
  }
}
const isTextField = (element: EventTarget | null) =>
  element instanceof Element && element.matches('textarea, input:not([type=checkbox], [type=radio])')
addEventListener('focusout', ({ target, relatedTarget }) => {
  // Moving from one text field to another keeps the keyboard up. It goes when the focus moves to a
  // button, a checkbox or nothing, where `relatedTarget` is null. The check of `shownHeight`
  // avoids hide events when no keyboard is shown.
  if (shownHeight && isTextField(target) && !isTextField(relatedTarget)) moveKeyboard(0)
})

const kinds = { none: 0, touch: 1, 'face-recognition': 2, fingerprint: 3, 'face-authentication': 4, iris: 5 }
const refusal = (message: string, code: string) => Object.assign(new Error(message), { code })
export const biometrics = {
  BiometricAuthNative: {
    checkBiometry() {
      // `none` maps to 0, which is falsy and leads to the second answer. `fingerprint` gives type
      // 3 and the list `[3]`.
      const biometryType = kinds[settings().biometrics]
      if (biometryType)
        return { isAvailable: true, biometryType, biometryTypes: [biometryType], deviceIsSecure: true, code: '' }
      return { isAvailable: false, biometryType, biometryTypes: [], deviceIsSecure: true, code: 'biometryNotAvailable' }
    },
    async internalAuthenticate({ reason = '', androidTitle, cancelTitle }: Record<string, string | undefined>) {
      const { biometrics, verify } = settings()
      if (biometrics === 'none') throw refusal('No biometrics on this phone', 'biometryNotAvailable')
      const onAndroid = [androidTitle ?? 'Fingerprint Authentication', cancelTitle ?? 'Cancel'] as const
      const [question, no] = platform === 'android' ? onAndroid : [reason, 'Zrušiť']
      // The sheet appears only for `ask`. With `yes` the check passes at once, and with another
      // value it ends as if the user had cancelled.
      const known = verify === 'ask' ? await ask(question, { 'To som ja': true, [no]: false }) : verify === 'yes'
      if (!known) throw refusal('Cancelled by the user', 'userCancel')
    },
  },
}

export const haptics = {
  Haptics: {
    impact: ({ style = 'HEAVY' }: { style?: string }) => remember('haptics', [...state.haptics, style.toLowerCase()]),
    // used by Ionic
    selectionStart: done,
    selectionChanged: done,
    selectionEnd: done,
  },
}

export const clipboard = {
  Clipboard: {
    async write({ string = '' }: { string?: string }) {
      // The state is written first, so `read` returns the text even when the browser refuses its
      // own clipboard.
      await remember('clipboard', string)
      // a browser in the background refuses this
      await navigator.clipboard?.writeText(string).catch(() => {})
    },
    read() {
      // An empty text counts as no data, so a `read` after writing one throws.
      if (!state.clipboard) throw new Error('There is no data on the clipboard')
      return { value: state.clipboard, type: 'text/plain' }
    },
  },
}

export const review = { InAppReview: { requestReview: () => remember('reviews', state.reviews + 1) } }

export const tracking = {
  AppTrackingTransparency: { requestPermission: () => ({ status: settings().tracking }) },
}

export const pushIcon = { KelvoPlugin: { getPushIcon: () => ({ pushIcon: 'ic_push' }) } }
