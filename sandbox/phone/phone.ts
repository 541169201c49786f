import { installBridge, type Plugins } from './bridge.ts'
import { biometrics, clipboard, device, haptics, keyboard, moveKeyboard, pushIcon } from './device.ts'
import { review, splash, statusBar, tracking } from './device.ts'
import { analytics, contentBlock, engagement, engagementPush } from './engagement.ts'
import { files, opener, photos } from './files.ts'
import { identity } from './identity.ts'
import { app, back, enter, leave, openInApp } from './life.ts'
import { connect, network } from './network.ts'
import { addresses, launcher, share } from './outside.ts'
import { arrive, listen, push, tap, topics } from './push.ts'
import { choose, forgetAll, platform, ready, remember, settings, state } from './state.ts'
import type { PhoneState, Push, Settings } from './state.ts'
import { preferences, secure } from './storage.ts'
import { endVideo } from './video.ts'

/** Each by the name under which `phone.fail` knows it. */
const services = {
  ...{ secure, preferences, device, app, network, statusBar, splash, keyboard, biometrics, haptics, clipboard },
  ...{ addresses, launcher, share, files, opener, photos, review, tracking, pushIcon },
  ...{ push, topics, identity, engagement, analytics },
}
type Service = keyof typeof services
const serviceOf = (plugin: string) => Object.entries(services).find(([, plugins]) => plugin in plugins)![0]

if (platform !== 'web')
  installBridge(platform, Object.assign({}, ...Object.values(services)) as Plugins, async (plugin) => {
    await ready
    const service = serviceOf(plugin)
    if (state.failing.includes(service)) throw new Error(`The phone's service "${service}" fails`)
  })
void ready.then(listen)

/** The hand that holds the phone: a test, the page `/_sandbox/` or the browser's console. */
const hand = {
  reset: async () => (await ready, forgetAll()),
  state: async (): Promise<PhoneState> => (await ready, structuredClone({ ...state, settings: settings() })),
  set: async (values: Partial<Settings>) => (await ready, choose(values)),
  /** From then on every operation of the service fails, also after a reload; `false` ends it. */
  fail: afterStart((service: Service, on = true) =>
    remember('failing', [...state.failing.filter((other) => other !== service), ...(on ? [service] : [])]),
  ),
  open: afterStart(openInApp),
  background: leave,
  foreground: enter,
  back,
  offline: () => connect(false),
  online: () => connect(true),
  keyboard: moveKeyboard,
  /** In front the app receives it; in the background it is shown, and `tap` taps it. */
  push(message: Push) {
    const id = message.id ?? crypto.randomUUID()
    void ready.then(() => arrive({ ...message, id }))
    return id
  },
  tap: afterStart(tap),
  engagementPush: afterStart(engagementPush),
  contentBlock,
  endVideo,
}
function afterStart<Values extends unknown[]>(act: (...values: Values) => unknown) {
  return (...values: Values) => void ready.then(() => act(...values))
}

declare global {
  var phone: typeof hand
}
window.phone = hand
