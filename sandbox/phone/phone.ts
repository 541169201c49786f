// The simulated phone: replaces the native shell in a browser.
import { installBridge, type Plugins } from './bridge.ts'
import { biometrics, clipboard, device, haptics, keyboard, moveKeyboard, pushIcon } from './device.ts'
import { review, splash, statusBar, tracking } from './device.ts'
import { analytics, contentBlock, engagement, engagementPush } from './engagement.ts'
import { files, opener, photos } from './files.ts'
import { identity } from './identity.ts'
import { app, back, cover, enter, leave, openInApp } from './life.ts'
import { connect, network } from './network.ts'
import { addresses, launcher, share } from './outside.ts'
import { arrive, listen, push, registerAtApple, tap } from './push.ts'
import { choose, forgetAll, platform, ready, remember, restoreBackup, settings, state } from './state.ts'
import type { PhoneState, Push, Settings } from './state.ts'
import { preferences, secure } from './storage.ts'
import { endVideo } from './video.ts'

/** `phone.fail` uses these names. */
const services = {
  secure,
  preferences,
  device,
  app,
  network,
  statusBar,
  splash,
  keyboard,
  biometrics,
  haptics,
  clipboard,
  addresses,
  launcher,
  share,
  files,
  opener,
  photos,
  review,
  tracking,
  pushIcon,
  push,
  identity,
  engagement,
  analytics,
}
type Service = keyof typeof services | 'topics'

if (platform !== 'web') {
  const plugins: Plugins = Object.assign({}, ...Object.values(services))
  installBridge(platform, plugins, async (plugin) => {
    await ready
    const [service] = Object.entries(services).find(([, plugins]) => plugin in plugins)!
    if (state.failing.includes(service)) throw new Error(`The phone's service "${service}" fails`)
  })
  void ready.then(listen)
  if (platform === 'ios') void ready.then(registerAtApple)
}

/** Waits until the stored state of the phone has been read. */
const whenReady =
  <Values extends unknown[]>(act: (...values: Values) => unknown) =>
  (...values: Values) =>
    void ready.then(() => act(...values))

/** Controls the phone. For tests, the page `/_sandbox/` and the browser's console. */
const controls = {
  async reset() {
    await ready
    await forgetAll()
    listen()
  },
  /** Restores the phone from a backup. Restart the app afterwards. */
  async restore() {
    await ready
    restoreBackup()
    listen()
  },
  state: async (): Promise<PhoneState> => (await ready, structuredClone({ ...state, settings: settings() })),
  set: async (values: Partial<Settings>) => (await ready, choose(values)),
  /** Makes a service fail until it is called with `false`, also after a reload. */
  fail: whenReady((service: Service, on = true) =>
    remember('failing', [...state.failing.filter((other) => other !== service), ...(on ? [service] : [])]),
  ),
  open: whenReady(openInApp),
  background: whenReady(leave),
  foreground: whenReady(enter),
  cover: whenReady(() => cover(true)),
  uncover: whenReady(() => cover(false)),
  back: whenReady(back),
  offline: whenReady(() => connect(false)),
  online: whenReady(() => connect(true)),
  keyboard: whenReady(moveKeyboard),
  /** Sends a push. If the app is in the background, the phone shows it, and `tap` taps it. */
  push(message: Push) {
    const id = message.id ?? crypto.randomUUID()
    whenReady(arrive)({ ...message, id })
    return id
  },
  tap: whenReady(tap),
  engagementPush: whenReady(engagementPush),
  contentBlock: whenReady(contentBlock),
  endVideo: whenReady(endVideo),
}

declare global {
  var phone: typeof controls
}
window.phone = controls
