import { emit } from './bridge.ts'
import { enter, isActive } from './life.ts'
import { ask, drawHomeScreen } from './sheet.ts'
import { choose, platform, type Push, remember, settings, state } from './state.ts'

/** Apple's phones put their own record among the sender's data. */
const asSent = ({ title, body, ...push }: Push) => {
  const aps = { alert: { title, body } }
  return { title, body, ...push, data: platform === 'ios' ? { aps, ...push.data } : push.data }
}

async function pushToken() {
  if (!state.pushToken) await remember('pushToken', `phone-${crypto.randomUUID()}`)
  listen()
  return state.pushToken
}

let sender: EventSource | undefined
/** Resolves when what is sent from now on arrives, or the sandbox does not answer. */
let isReached: Promise<unknown> | undefined
/** The sandbox sends here what is meant for this phone. */
export function listen() {
  const address = `/_sandbox/phones/${state.pushToken}/events`
  if (sender?.url.endsWith(address)) return
  sender?.close()
  if (!state.pushToken) return void (sender = undefined)
  const line = (sender = new EventSource(address))
  isReached = new Promise((resolve) => (line.onopen = line.onerror = resolve))
  sender.onmessage = ({ data }) => {
    const { topic, ...push } = JSON.parse(data)
    if (topic && !state.topics.includes(topic)) return
    const arrives = () => arrive({ id: crypto.randomUUID(), ...push })
    if (navigator.onLine) arrives()
    else addEventListener('online', arrives, { once: true })
  }
}

export function arrive(push: Push) {
  if (settings().pushPermission !== 'granted') return
  if (isActive()) return void emit('PushNotifications.pushNotificationReceived', asSent(push))
  void remember('delivered', [...state.delivered, push])
  showDelivered()
}
export function tap(id: string) {
  const push = state.delivered.find((push) => push.id === id)
  if (!push) throw new Error(`No push ${id} is shown: only one that came in the background can be tapped`)
  void remember(
    'delivered',
    state.delivered.filter((other) => other !== push),
  )
  enter()
  emit('PushNotifications.pushNotificationActionPerformed', { actionId: 'tap', notification: asSent(push) }, true)
}
const showDelivered = () =>
  drawHomeScreen(
    state.delivered.map(({ id, title, body }) => ({
      text: [title, body].filter(Boolean).join('\n'),
      tapped: () => tap(id!),
    })),
    enter,
  )
document.addEventListener('pause', showDelivered)

const permission = () => ({ receive: settings().pushPermission })
export const push = {
  PushNotifications: {
    checkPermissions: permission,
    async requestPermissions() {
      if (settings().pushPermission === 'prompt') {
        const question = 'Aplikácia „Kelvo“ vám chce posielať upozornenia'
        await choose({ pushPermission: await ask(question, { Povoliť: 'granted', Nepovoliť: 'denied' }) })
      }
      return permission()
    },
    async register() {
      if (state.failing.includes('registration'))
        return void emit('PushNotifications.registrationError', { error: 'The push service does not answer' })
      const value = await pushToken()
      if (platform === 'android') return void emit('PushNotifications.registration', { value })
      const appleToken = value.replace('phone', 'apple')
      localStorage.setItem('APN_TOKEN', appleToken)
      emit('PushNotifications.registration', { value: appleToken })
    },
    getDeliveredNotifications: () => ({ notifications: state.delivered.map(asSent) }),
    removeAllDeliveredNotifications: () => remember('delivered', []),
  },
}

export const topics = {
  FCM: {
    getToken: async () => ({ token: await pushToken() }),
    async subscribeTo({ topic }: { topic: string }) {
      await isReached
      await remember('topics', [...new Set([...state.topics, topic])])
      return { message: `subscribed to topic ${topic}` }
    },
    async unsubscribeFrom({ topic }: { topic: string }) {
      await remember(
        'topics',
        state.topics.filter((other) => other !== topic),
      )
      return { message: `unsubscribed from topic ${topic}` }
    },
    async deleteInstance() {
      await remember('topics', [])
      await remember('pushToken', '')
      listen()
      return true
    },
  },
}
