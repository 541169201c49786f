/*
 * Stands in for the engagement and analytics plugins: it records customers and events in the
 * stored state and delivers pushes and content blocks to the app. A push goes out at once if the
 * app listens for its kind, and otherwise waits in a queue that the listener's registration
 * empties. Content blocks meet their placeholders in either order, because both sides are kept in
 * maps. These maps, the queues and the listening flags last only until a reload.
 */
import { type Answer, emit } from './bridge.ts'
import { enter } from './life.ts'
import { goOut } from './outside.ts'
import { automated, remember, settings, state } from './state.ts'

type Details = Record<string, unknown>
const done = () => {}
/**
 * Builds a method that ignores its arguments and gives the same result at every call.
 */
const result = (value: unknown) => () => ({ result: value })

let configured = false

/** Pushes that arrived before the app added its listener. */
const waiting = { pushOpened: [] as unknown[], pushReceived: [] as unknown[] }
const isListening = { pushOpened: false, pushReceived: false }
type PushEvent = keyof typeof isListening
function send(event: PushEvent, push: unknown) {
  if (isListening[event]) emit(`ExponeaPlugin.${event}`, push)
  else waiting[event].push(push)
}
function setListening(event: PushEvent, on: boolean) {
  isListening[event] = on
  // The flag is already set here, so `send` emits the pushes instead of queueing them again.
  // `splice(0)` empties the queue while handing over its contents, so a second registration does
  // not repeat them.
  if (on) for (const push of waiting[event].splice(0)) send(event, push)
}
export function engagementPush(message: Details, tapped = false) {
  // Without permission the push is dropped, not queued: granting permission later does not bring
  // it back.
  if (settings().pushPermission !== 'granted') return
  if (!tapped) return send('pushReceived', message)
  // On an iPhone `enter` sends the events of the return before the push. On Android it puts them
  // off to a microtask, so the push goes first.
  enter()
  send('pushOpened', { action: 'app', additionalData: message })
}

type Content = [html: string | null, error?: string]
const contents = new Map<string, Content>()
const placeholders = new Map<string, { placeholderId: string; answer: Answer }>()
/**
 * The placeholder must be registered, as the lookup has no fallback. An error takes precedence
 * over the HTML and goes to the app as the second argument of `answer`.
 */
function fill(callbackId: string, [htmlContent, error]: Content) {
  const { answer } = placeholders.get(callbackId)!
  if (error) answer(null, error)
  else answer({ callbackId, htmlContent })
}
export function contentBlock(placeholderId: string, ...content: Content) {
  // Storing the content serves placeholders that register later. The loop then updates those
  // already on the page, and several may share one `placeholderId`.
  contents.set(placeholderId, content)
  for (const [callbackId, place] of placeholders) if (place.placeholderId === placeholderId) fill(callbackId, content)
}
const sample =
  '<body style="margin:0;font:16px/24px system-ui"><a href="/_sandbox/web/sk/kampan">Ukážka kampane</a></body>'

export const engagement = {
  ExponeaPlugin: {
    configure: () => void (configured = true),
    isConfigured: () => ({ result: configured }),
    getCustomerCookie: result('cookie-1'),
    setLogLevel: done,
    /** Ends when the platform has received the events. */
    flushData: () => (settings().pushService === 'silent' ? new Promise(done) : undefined),
    identifyCustomer: ({ customerIds, properties }: { customerIds: Details; properties: Details }) =>
      remember('customer', { customerIds, properties }),
    // The event is recorded after the request. If `fetch` rejects, for example while the phone is
    // offline, the call fails and `events` stays as it was.
    async trackEvent({ eventName, properties }: { eventName: string; properties: Details }) {
      // the platform sends a link for this event, and the client opens it at once
      if (eventName === 'verification_request')
        await fetch('/_sandbox/verifications', { method: 'POST', body: JSON.stringify(properties) })
      await remember('events', [...state.events, { name: eventName, properties }])
    },
    trackPushToken: done,
    async anonymize() {
      await remember('customer', null)
      await remember('anonymised', state.anonymised + 1)
    },
    onPushOpenedListenerSet: () => setListening('pushOpened', true),
    onPushOpenedListenerRemove: () => setListening('pushOpened', false),
    onPushReceivedListenerSet: () => setListening('pushReceived', true),
    onPushReceivedListenerRemove: () => setListening('pushReceived', false),
    registerInAppContentBlocksPlaceholder(place: { placeholderId: string; callbackId: string }, answer: Answer) {
      // `answer` is kept because it can be called more than once: now with the first content, and
      // again whenever `contentBlock` changes it.
      placeholders.set(place.callbackId, { ...place, answer })
      // A person sees the sample where no content was set. An automated run gets no answer until
      // `contentBlock` supplies one.
      const content = contents.get(place.placeholderId) ?? (automated ? undefined : [sample])
      if (content) fill(place.callbackId, content as Content)
    },
    // Only the registration goes. The content stays in `contents`, so a new placeholder with the
    // same `placeholderId` is filled at once.
    releaseInAppContentBlocksPlaceholder: ({ callbackId }: { callbackId: string }) =>
      void placeholders.delete(callbackId),
    handleInAppContentBlockClick: ({ actionUrl }: { actionUrl: string }) => goOut('system', actionUrl),
    handleInAppContentBlockError: done,
    ...Object.fromEntries(
      ['checkPushSetup', 'getFlushMode', 'setFlushMode', 'getFlushPeriod', 'setFlushPeriod', 'getLogLevel']
        .concat('getDefaultProperties', 'setDefaultProperties', 'trackSessionStart', 'trackSessionEnd')
        .concat('fetchConsents', 'fetchRecommendations', 'requestPushAuthorization')
        .map((name) => [name, result('done')]),
    ),
  },
}

export const analytics = {
  FirebaseAnalytics: {
    logEvent: ({ name, params = {} }: { name: string; params?: Details }) =>
      remember('analytics', [...state.analytics, { name, params }]),
  },
}
