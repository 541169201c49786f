/*
 * Simulates push messaging, from the token and the topics to the arrival and the tap. `listen`
 * opens an event stream under the phone's token, and each message that passes the topic check goes
 * to `arrive`. An active app gets it as an event; otherwise it joins `state.delivered` and appears
 * on the home screen, where `tap` hands it to the app. Whatever changes the token must call
 * `listen` afterwards, because the stream's address contains it.
 */
import { emit } from './bridge.ts'
import { enter, isActive } from './life.ts'
import { ask, drawHomeScreen } from './sheet.ts'
import { choose, platform, type Push, remember, settings, state } from './state.ts'

type Data = Record<string, unknown>

/** On Android, all values in the data are texts. */
const asTexts = (data: Data) =>
  Object.fromEntries(
    Object.entries(data).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  )
/**
 * One form serves all three moments on an iPhone, and missing texts become empty ones. The data is
 * spread last, so its own `aps` would replace the one built here.
 */
const onApple = ({ id, title = '', body = '', data }: Push) => {
  const aps = { alert: { title, body } }
  return { id, title, subtitle: '', body, data: { aps, ...data } }
}
/** On Android, the list of delivered pushes has no data, and a tapped push has no title. */
const forms = {
  // A data value of 5 arrives as the text `5` and an object as its JSON, while a text stays as it
  // is.
  arriving: ({ id, title, body, data }: Push) => ({ id, title, body, data: asTexts(data) }),
  shown: ({ id, title, body }: Push) => {
    const data = { 'android.title': title, 'android.text': body }
    return { id: '0', tag: `FCM-Notification:${id}`, title, body, data }
  },
  // A `from` in the push's own data wins over this default.
  tapped: ({ id, data }: Push) => ({ id, data: { from: '/topics/all', ...asTexts(data) } }),
}
const asSent = (push: Push, form: keyof typeof forms) => (platform === 'ios' ? onApple : forms[form])(push)

/** An iPhone waits for the push service without a limit. */
const answer = () => (settings().pushService === 'silent' ? new Promise(() => {}) : undefined)

async function pushToken() {
  await answer()
  if (!state.pushToken) await remember('pushToken', `phone-${crypto.randomUUID()}`)
  // The stream can only open once there is a token. If it is already open for this one, the call
  // does nothing.
  listen()
  return state.pushToken
}
const tellToken = () => emit('FirebaseMessaging.tokenReceived', { token: state.pushToken }, true)
/** An iPhone gets both tokens at every start, even if pushes are not allowed. */
export async function registerAtApple() {
  // Without the prefix and the hyphens, the UUID leaves 32 hexadecimal digits. Doubled below, they
  // make a token of 64.
  const token = (await pushToken()).replaceAll(/phone|-/g, '').toUpperCase()
  emit('FirebaseMessaging.apnsTokenReceived', { token: token + token }, true)
  tellToken()
}

let sender: EventSource | undefined
/** Resolves when the phone is connected to the sandbox, or the connection has failed. */
let isReached: Promise<unknown> | undefined
/** Connects to the sandbox, which sends the pushes. */
export function listen() {
  const address = `/_sandbox/phones/${state.pushToken}/events`
  // `url` is absolute and `address` is only a path, hence the comparison of the endings. An
  // unchanged token keeps the running connection.
  if (sender?.url.endsWith(address)) return
  sender?.close()
  if (!state.pushToken) return void (sender = undefined)
  const line = (sender = new EventSource(address))
  // An error resolves the promise too, so that `changeTopics` does not wait forever for a failed
  // connection.
  isReached = new Promise((resolve) => (line.onopen = line.onerror = resolve))
  sender.onmessage = ({ data }) => {
    const { topic, ...push } = JSON.parse(data)
    // A push for a topic reaches only a subscribed phone. One without a topic always passes.
    if (topic && !state.topics.includes(topic)) return
    // The new id comes before the spread, so an id sent by the sandbox takes its place.
    const arrives = () => arrive({ id: crypto.randomUUID(), ...push })
    // A push that comes while the phone is offline waits for the next `online` event, and `once`
    // keeps it from arriving again later.
    if (navigator.onLine) arrives()
    else addEventListener('online', arrives, { once: true })
  }
}

export function arrive(push: Push) {
  if (settings().pushPermission !== 'granted') return
  if (isActive())
    return void emit('FirebaseMessaging.notificationReceived', { notification: asSent(push, 'arriving') }, true)
  // The promise is not awaited, yet `showDelivered` reads `state.delivered` right away, so
  // `remember` has to update the state before it returns.
  void remember('delivered', [...state.delivered, push])
  showDelivered()
}
export function tap(id: string) {
  const push = state.delivered.find((push) => push.id === id)
  if (!push) throw new Error(`No push ${id} is shown: only one that came in the background can be tapped`)
  // A tapped push leaves the list, so a second tap with the same id throws.
  void remember(
    'delivered',
    state.delivered.filter((other) => other !== push),
  )
  enter()
  emit('FirebaseMessaging.notificationActionPerformed', { actionId: 'tap', notification: asSent(push, 'tapped') }, true)
}
const showDelivered = () =>
  drawHomeScreen(
    state.delivered.map(({ id, title, body }) => ({
      text: [title, body].filter(Boolean).join('\n'),
      tapped: () => tap(id!),
    })),
    enter,
  )
// The home screen is also drawn when the app pauses without any pushes, and then holds only the
// app's icon.
document.addEventListener('pause', showDelivered)

const permission = () => ({ receive: settings().pushPermission })
/** On Android, the plugin does not wait for the push service, and never reports an error. */
async function changeTopics(change: () => unknown) {
  // The call returns without waiting for `change`. With a silent push service the topics stay as
  // they were, and the app is not told.
  if (platform === 'android') return void (settings().pushService === 'silent' || change())
  await answer()
  if (state.failing.includes('topics')) throw new Error('The push service refuses')
  // Waiting for the stream means that the app hears of its subscription only when pushes can reach
  // it. Without a token there may be nothing to wait for, and the change follows at once.
  await isReached
  await change()
}
export const push = {
  FirebaseMessaging: {
    checkPermissions: permission,
    async requestPermissions() {
      // The question appears only while the choice is open. `choose` stores the answer, so later
      // calls return it without asking.
      if (settings().pushPermission === 'prompt') {
        const question = 'Aplikácia „Kelvo“ vám chce posielať upozornenia'
        await choose({ pushPermission: await ask(question, { Povoliť: 'granted', Nepovoliť: 'denied' }) })
      }
      return permission()
    },
    async getToken() {
      // This must be read before `pushToken` fills the state. Only a token made by this call is
      // also announced with `tokenReceived`.
      const isNew = !state.pushToken
      const token = await pushToken()
      if (isNew) tellToken()
      return { token }
    },
    async deleteToken() {
      await answer()
      await remember('topics', [])
      await remember('pushToken', '')
      // With the token cleared, `listen` closes the stream, and no more pushes come from the
      // sandbox until there is a new token.
      listen()
    },
    getDeliveredNotifications: () => ({ notifications: state.delivered.map((push) => asSent(push, 'shown')) }),
    removeAllDeliveredNotifications: () => remember('delivered', []),
    // The set keeps a topic single when the app subscribes to it twice.
    subscribeToTopic: ({ topic }: { topic: string }) =>
      changeTopics(() => remember('topics', [...new Set([...state.topics, topic])])),
    unsubscribeFromTopic: ({ topic }: { topic: string }) =>
      changeTopics(() =>
        remember(
          'topics',
          state.topics.filter((other) => other !== topic),
        ),
      ),
  },
}
