/*
 * Wraps the native plugin `ExponeaPlugin` in one object whose methods pack their arguments into
 * the options object that the plugin takes. In a browser the calls go to `ExponeaPluginWeb`
 * instead, where the listed operations reject and only `addListener` succeeds. Pushes travel the
 * other way: two subscriptions made while the module loads pass each event to the function now
 * held in `listeners`. The setters fill that shared object first and then notify the native side.
 * `unusedOperations` receives the same plugin and the same listeners, so its members work on the
 * same state.
 */
import { registerPlugin } from '@capacitor/core'
import { settings } from './settings'
import { unusedOperations } from './unused-engagement'

export type Details = Record<string, unknown>
type Listener = (push: any) => void
interface ContentBlock {
  callbackId: string
  htmlContent?: string
}
/**
 * `data` can be null and `error` can be absent, so a callback has to check before it reads
 * `htmlContent`.
 */
type ContentCallback = (data: ContentBlock | null, error?: string) => void

/**
 * The compiler does not compare these names with the calls below, because `Native` accepts any
 * name. Add a new operation here too, so that it rejects with the same message in a browser.
 */
const operations = [
  'configure',
  'isConfigured',
  'getCustomerCookie',
  'checkPushSetup',
  'getFlushMode',
  'setFlushMode',
  'getFlushPeriod',
  'setFlushPeriod',
  'getLogLevel',
  'setLogLevel',
  'getDefaultProperties',
  'setDefaultProperties',
  'anonymize',
  'identifyCustomer',
  'flushData',
  'trackEvent',
  'trackSessionStart',
  'trackSessionEnd',
  'fetchConsents',
  'fetchRecommendations',
  'onPushOpenedListenerSet',
  'onPushOpenedListenerRemove',
  'onPushReceivedListenerSet',
  'onPushReceivedListenerRemove',
  'requestPushAuthorization',
  'trackPushToken',
]
const contentOperations = [
  'handleInAppContentBlockClick',
  'handleInAppContentBlockError',
  'registerInAppContentBlocksPlaceholder',
  'releaseInAppContentBlocksPlaceholder',
]
/**
 * `failing(['flushData'], 'x')` gives an object whose `flushData()` rejects with the error "x".
 * The promise is created on the call, not here: otherwise loading the module would already cause
 * unhandled rejections.
 */
const failing = (names: string[], message: string) =>
  Object.fromEntries(names.map((name) => [name, () => Promise.reject(new Error(message))]))

/** Outside the native shell every operation fails. */
const ExponeaPluginWeb = {
  ...failing(operations, 'Method not implemented for web.'),
  ...failing(contentOperations, 'Method not implemented.'),
  // Has to succeed, unlike the rest: it is called twice while the module loads, and nobody catches
  // a rejection there.
  addListener: async () => ({ remove: async () => {} }),
}

export interface Native {
  /**
   * With an index signature the compiler cannot tell which operations exist. The `!` in the calls
   * below is not a check at run time.
   */
  [operation: string]: (options?: Details, callback?: ContentCallback) => Promise<any>
}
/**
 * A second type for the same plugin, because `addListener` takes an event name first and not an
 * options object.
 */
interface WithEvents {
  addListener(event: 'pushOpened' | 'pushReceived', listener: Listener): Promise<unknown>
}
const plugin = registerPlugin<any>('ExponeaPlugin', { web: ExponeaPluginWeb })
const native: Native = plugin
/**
 * Some operations wrap their answer as `{ result: … }`. This takes the value out, and a rejection
 * passes through unchanged.
 */
const result = (response: Promise<{ result: any }>) => response.then((r) => r.result)

export interface Listeners {
  opened?: Listener
  received?: Listener
}
/**
 * Change the properties, not the object: the event handlers below and `unusedOperations` hold this
 * same object.
 */
const listeners: Listeners = {}
const { addListener }: WithEvents = plugin
// Looks up the listener on each event, so a replacement works without a new subscription. An event
// that arrives while no listener is set is ignored.
void addListener('pushOpened', (push) => listeners.opened?.(push))
void addListener('pushReceived', (push) => listeners.received?.(push))

/** The customer-engagement platform: one member for each operation of its native plugin. */
export const Exponea = {
  ...unusedOperations(native, listeners),
  // From here on, a member replaces one of the same name from `unusedOperations`, because the
  // spread comes first.
  configure: (config: Details) => native.configure!(config),
  isConfigured: (): Promise<boolean> => result(native.isConfigured!()),
  getCustomerCookie: (): Promise<string> => result(native.getCustomerCookie!()),
  setLogLevel: (loggerLevel: string) => native.setLogLevel!({ loggerLevel }),
  anonymize: (exponeaProject?: Details, projectMapping?: Details) =>
    native.anonymize!({ exponeaProject, projectMapping }),
  identifyCustomer: (customerIds: Details, properties: Details) =>
    native.identifyCustomer!({ customerIds, properties }),
  flushData: () => native.flushData!(),
  trackEvent: (eventName: string, properties: Details, timestamp?: number) =>
    native.trackEvent!({ eventName, properties, timestamp }),
  /** There is one listener for tapped pushes and one for received pushes. A new listener replaces the old one. */
  async setPushOpenedListener(listener: Listener) {
    // Stored before the native call, so that a push delivered during that call already finds its
    // listener. It stays stored even if the call rejects, as it does in a browser.
    listeners.opened = listener
    await native.onPushOpenedListenerSet!()
  },
  async setPushReceivedListener(listener: Listener) {
    listeners.received = listener
    await native.onPushReceivedListenerSet!()
  },
  trackPushToken: (token: string) => native.trackPushToken!({ token }),
  handleInAppContentBlockClick: (callbackId: string, actionUrl: string) =>
    native.handleInAppContentBlockClick!({ callbackId, actionUrl }),
  handleInAppContentBlockError: (callbackId: string, errorMessage: string) =>
    native.handleInAppContentBlockError!({ callbackId, errorMessage }),
  // The callback is a separate second argument, not part of the options. It can run with null
  // instead of content.
  registerInAppContentBlocksPlaceholder: (placeholderId: string, callback: ContentCallback): Promise<string> =>
    native.registerInAppContentBlocksPlaceholder!({ placeholderId }, callback),
  releaseInAppContentBlocksPlaceholder: (callbackId: string) =>
    native.releaseInAppContentBlocksPlaceholder!({ callbackId }),
}

/** The app's own plugin: returns the name of the icon that Android shows next to a push. */
export const KelvoPlugin = registerPlugin<{ getPushIcon(): Promise<{ pushIcon: string }> }>('KelvoPlugin')

/**
 * Built once, when the module loads. Nothing here passes it on: `Exponea.configure` uses what its
 * caller hands over.
 */
export const EXPONEA_CONFIG = {
  projectToken: settings.EXPONEA_PROJECT_TOKEN,
  authorizationToken: settings.EXPONEA_AUTH_TOKEN,
  baseUrl: settings.engagementBaseUrl,
  pushTokenTrackingFrequency: 'EVERY_LAUNCH',
  ios: { appGroup: settings.engagementAppGroup },
  automaticSessionTracking: true,
}
