// The page `/_sandbox/`: a phone with the app, and the controls of the phone and the servers.
import type { Person } from '../people.ts'
import type { Settings } from '../phone/state.ts'
import type { Fault, LoggedRequest, Message } from '../world.ts'
import './panel.css'

const find = <Kind extends HTMLElement = HTMLElement>(id: string) => document.getElementById(id) as Kind
const frame = find<HTMLIFrameElement>('app')
const app = () => frame.contentWindow as Window & Pick<typeof globalThis, 'phone'>

async function sandbox(method: string, path: string, body?: unknown) {
  const response = await fetch(`/_sandbox/${path}`, { method, body: JSON.stringify(body) })
  const text = await response.text()
  return text && JSON.parse(text)
}
function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, ...content: (string | Node)[]) {
  const made = document.createElement(tag)
  made.append(...content)
  return made
}
function onTap(button: HTMLElement, act: () => unknown) {
  button.addEventListener('click', () => void act())
  return button
}
function onSend(id: string, act: (fields: Record<string, string>) => unknown) {
  const form = find<HTMLFormElement>(id)
  form.addEventListener('submit', (event) => {
    event.preventDefault()
    void act(Object.fromEntries(new FormData(form)) as Record<string, string>)
  })
}
/** Creates a toggle button. `turn` runs at each tap. */
function toggle(id: string, turn: (on: boolean) => unknown) {
  const button = find(id)
  const show = (on: boolean) => void (button.ariaPressed = String(on))
  onTap(button, () => {
    const on = button.ariaPressed !== 'true'
    show(on)
    return turn(on)
  })
  return show
}

// People and their codes

/** Types `text` into the first visible field of the app that matches. */
function fillIn(selector: string, text: string) {
  const fields = app().document.querySelectorAll<HTMLInputElement>(selector)
  const field = [...fields].find((field) => field.offsetParent)
  if (!field) return false
  field.value = text
  return field.dispatchEvent(new Event('input', { bubbles: true }))
}
async function copy(text: string) {
  await navigator.clipboard.writeText(text)
  find('said').textContent = `Copied ${text}`
}

const whoIsWho: Record<string, string> = {
  zuzana: 'five accounts, banks, budgets',
  matej: 'an unfinished onboarding',
  lucia: 'one new account, nothing paid in',
  tomasz: 'zloty and the pension product',
  ivana: 'sees the accounts of others',
  karel: 'expired document, crowns',
  marek: 'changes waiting for approval',
  reka: 'every list is empty',
  emily: 'accounts of the second brand',
  radu: 'the remaining account types',
}
/** Replaces the phone with a new one, on which this person has signed in. */
async function handOver(key: string) {
  const { token } = await sandbox('POST', `people/${key}/token`)
  const holds = { secure: { JWT: token, userPin: '1234' } }
  app().location.assign(`/?holds=${encodeURIComponent(JSON.stringify(holds))}`)
}
async function showPeople() {
  const people: Person[] = await sandbox('GET', 'people')
  const rows = people.map(({ key, profile: { email } }) => {
    const button = element('button', element('b', email), element('small', whoIsWho[key] ?? ''))
    return element(
      'li',
      onTap(button, () => handOver(key)),
    )
  })
  find('people').replaceChildren(...rows)
  find('who').replaceChildren(...people.map(({ key }) => element('option', key)))
}

function messageRow({ at, to, text, code }: Message) {
  const row = element('li', element('time', at.slice(11, 19)), element('span', element('b', to), ` ${text}`))
  if (code) row.append(onTap(element('button', code), () => fillIn('[autocomplete=one-time-code]', code) || copy(code)))
  return row
}

// The phone

const showAway = toggle('away', (on) => (on ? app().phone.background() : app().phone.foreground()))
const showOffline = toggle('offline', (on) => (on ? app().phone.offline() : app().phone.online()))
onTap(find('back'), () => app().phone.back())
const restart = () => app().location.reload()
onTap(find('restart'), restart)
onTap(find('fresh'), async () => {
  await app().phone.reset()
  restart()
})
onSend('open', ({ url }) => app().phone.open(url!))
onSend('push', ({ title, body, navigate }) => void app().phone.push({ title, body, data: { title, body, navigate } }))
onSend('confirm', ({ key }) => sandbox('POST', `people/${key}/confirmations`, {}))

const options: { [name in keyof Settings]?: [label: string, ...values: string[]] } = {
  platform: ['Platform', 'ios', 'android', 'web'],
  language: ['Language', 'sk', 'en', 'cs', 'pl', 'hu', 'hr', 'ro'],
  biometrics: ['Biometrics', 'none', 'face-recognition', 'face-authentication', 'iris', 'touch', 'fingerprint'],
  verify: ['Recognises me', 'yes', 'no', 'ask'],
  pushPermission: ['Pushes allowed', 'prompt', 'granted', 'denied'],
  pushService: ['Push service', 'answers', 'silent'],
  tracking: ['Tracking', 'authorized', 'denied'],
  share: ['Share sheet', 'done', 'copied', 'cancelled'],
}
async function showPhone() {
  const { settings, offline } = await app().phone.state()
  showOffline(offline)
  const fields = Object.entries(options).map(([name, [label, ...values]]) => {
    const select = element('select', ...values.map((value) => element('option', value)))
    select.value = String(settings[name as keyof Settings])
    select.onchange = async () => {
      await app().phone.set({ [name]: select.value })
      if (name === 'platform') restart()
    }
    return element('label', label, select)
  })
  find('settings').replaceChildren(...fields)
}
frame.addEventListener('load', () => {
  showAway(false)
  app().document.addEventListener('pause', () => showAway(true))
  app().document.addEventListener('resume', () => showAway(false))
  void showPhone()
})

// The servers

const showMaintenance = toggle('maintenance', (on) => sandbox('PUT', 'maintenance', { on }))
onTap(find('expire'), () => sandbox('POST', 'tokens/expire', {}))
onTap(find('reset'), () => sandbox('POST', 'reset', {}))

const kinds: Record<string, Partial<Fault>> = {
  'fail once with 500': { status: 500, times: 1, body: { error: 'Skúste neskôr.' } },
  'fail with 500': { status: 500, body: { error: 'Skúste neskôr.' } },
  'take 5 seconds': { delay: 5000 },
  'never respond': { kind: 'silent' },
  'lose the connection': { kind: 'drop' },
  'return invalid JSON': { kind: 'malformed' },
}
find('kinds').append(...Object.keys(kinds).map((kind) => element('option', kind)))
onSend('fault', ({ path, kind }) => sandbox('POST', 'faults', { path, ...kinds[kind!] }))

function faultRow({ id, ...fault }: Fault) {
  const remove = onTap(element('button', 'Remove'), () => sandbox('DELETE', `faults/${id}`))
  return element('li', element('code', JSON.stringify(fault)), remove)
}

// What happened

function requestRow({ at, method, path, query, status, notes, headers, body }: LoggedRequest) {
  const line = element('summary', element('time', at.slice(11, 19)), element('code', `${method} ${path}`))
  line.append(element('output', String(status ?? '…')))
  const more = element('pre', JSON.stringify({ notes, query, body, headers }, null, 2))
  const row = element('details', line, more)
  if (notes.length || (status ?? 500) >= 400) row.className = 'odd'
  return row
}

let known = 0
async function showRequests() {
  const requests: LoggedRequest[] = await sandbox('GET', 'requests')
  if (requests.length < known) {
    find('requests').replaceChildren()
    known = 0
  }
  find('requests').prepend(...requests.slice(known).map(requestRow).reverse())
  known = requests.length
}
let shown = ''
async function showMessagesAndFaults() {
  const messages: Message[] = await sandbox('GET', 'messages')
  const faults: Fault[] = await sandbox('GET', 'faults')
  const now = JSON.stringify([messages, faults])
  if (now === shown) return
  shown = now
  find('messages').replaceChildren(...messages.slice(0, 5).map(messageRow))
  find('faults').replaceChildren(...faults.map(faultRow))
}
async function look() {
  if (!document.hidden) await Promise.allSettled([showRequests(), showMessagesAndFaults()]) // the server may be restarting
  setTimeout(look, 1000)
}
void showPeople()
void sandbox('PUT', 'maintenance', {}).then(({ on }) => showMaintenance(on))
void look()

const told = ['opened', 'shared', 'clipboard', 'openedFiles', 'photos', 'topics', 'events', 'customer', 'analytics']
new BroadcastChannel('phone').onmessage = ({ data }) => {
  for (const member of told.filter((member) => member in data)) {
    const news = Array.isArray(data[member]) ? data[member].at(-1) : data[member]
    if (news) find('deeds').prepend(element('p', element('b', member), element('code', JSON.stringify(news))))
  }
}
