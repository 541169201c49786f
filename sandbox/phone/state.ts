export interface Settings {
  platform: 'ios' | 'android' | 'web'
  manufacturer: string
  language: string
  biometrics: 'none' | 'face-recognition' | 'face-authentication' | 'iris' | 'touch' | 'fingerprint'
  verify: 'yes' | 'no' | 'ask'
  pushPermission: 'prompt' | 'granted' | 'denied'
  /** Silent: it never answers, as without a connection. */
  pushService: 'answers' | 'silent'
  tracking: 'authorized' | 'denied'
  bankingApps: boolean
  share: 'done' | 'copied' | 'cancelled'
  /** The document stays open. On an iPhone it closes when the user leaves the app. */
  documents: 'closed' | 'kept open'
  identity: { STATUS: string; REASON: string } | 'ask'
}
export interface Push {
  id?: string
  title?: string
  body?: string
  data: Record<string, unknown>
}

/** Driven by a test: nobody is there to answer a question or to look at a new tab. */
export const automated = navigator.webdriver

const address = new URL(location.href)
/** What the address orders is taken out of it and done once, not again at every reload. */
function order(name: string) {
  const value = address.searchParams.get(name)
  address.searchParams.delete(name)
  return value
}
const cookie = (name: string) => document.cookie.match(`(?:^|; )${name}=([^;]*)`)?.[1]
const setCookie = (name: string, value: string) =>
  void (document.cookie = `${name}=${encodeURIComponent(value)}; path=/; SameSite=Lax`)

// The platform must be known before the app's first line, the world before its first call: both lie in cookies.
for (const name of ['phone', 'world']) {
  const value = order(name)
  if (value) setCookie(name, value)
}
export const platform = (['android', 'web'] as const).find((name) => name === cookie('phone')) ?? 'ios'

const defaults: Settings = {
  platform,
  manufacturer: platform === 'android' ? 'Kelvo' : 'Apple',
  language: 'sk',
  biometrics: platform === 'android' ? 'fingerprint' : 'face-recognition',
  verify: automated ? 'yes' : 'ask',
  pushPermission: 'granted',
  pushService: 'answers',
  tracking: 'authorized',
  bankingApps: true,
  share: 'done',
  documents: 'closed',
  identity: automated ? { STATUS: 'SUCCESS', REASON: '' } : 'ask',
}
/** `?verify=no&bankingApps=false` */
const ordered = Object.keys(defaults).flatMap((name) => {
  const value = order(name)
  return value ? [[name, { true: true, false: false }[value] ?? value]] : []
})
/** `?holds={"secure":{"userPin":"1234"}}`: a new phone that knows this much. */
const held = order('holds')
history.replaceState(history.state, '', address)

const untouched = () => ({
  /** Only what was chosen; `settings()` knows them all. */
  settings: {} as Partial<Settings>,
  secure: {} as Record<string, string>,
  preferences: {} as Record<string, string>,
  topics: [] as string[],
  delivered: [] as Push[],
  opened: [] as { how: string; url: string; colour?: string }[],
  events: [] as { name: string; properties: Record<string, unknown> }[],
  customer: null as Record<string, unknown> | null,
  anonymised: 0,
  analytics: [] as { name: string; params: Record<string, unknown> }[],
  haptics: [] as string[],
  shared: [] as { title: string; text?: string; url?: string }[],
  clipboard: '',
  files: [] as { directory: string; path: string; data: string }[],
  openedFiles: [] as { path: string; type: string }[],
  photos: [] as { path: string; album?: string }[],
  statusBar: { style: 'default' } as { style: string; colour?: string },
  reviews: 0,
  exited: false,
  offline: false,
  albums: [] as string[],
  identifier: '',
  pushToken: '',
  /** The services that fail for now. */
  failing: [] as string[],
})
type State = ReturnType<typeof untouched>
export type PhoneState = State & { settings: Settings }

/** All that the phone knows. Look at it only after `ready`. */
export const state = untouched()
export const settings = (): Settings => ({ ...defaults, ...state.settings })

// A database of its own, so that a reload of the app keeps everything.
const database = new Promise<IDBDatabase>((resolve, reject) => {
  const request = indexedDB.open('phone')
  request.onupgradeneeded = () => request.result.createObjectStore('state', { keyPath: 'member' })
  request.onsuccess = () => resolve(request.result)
  request.onerror = () => reject(request.error)
})
const otherPages = new BroadcastChannel('phone') // two pages may show the one phone
otherPages.onmessage = ({ data }) => void Object.assign(state, data)

const changed = new Set<keyof State>()
let unwritten = 0
/** What changes within a moment is written, and told to other pages, in one go. */
async function write() {
  const members = [...changed]
  changed.clear()
  otherPages.postMessage(Object.fromEntries(members.map((member) => [member, state[member]])))
  unwritten++
  const transaction = (await database).transaction('state', 'readwrite')
  transaction.oncomplete = () => unwritten--
  for (const member of members) transaction.objectStore('state').put({ member, value: state[member] })
  transaction.commit() // at once: the app may be leaving the page
}
function change(values: Partial<State>) {
  Object.assign(state, values)
  if (!changed.size) setTimeout(write, 50)
  for (const member of Object.keys(values)) changed.add(member as keyof State)
  if (isLeaving) handOn()
}

// WebKit forgets what is not written when the page goes. The next page takes it over, before the app can see it.
let isLeaving = false
const handOn = () => sessionStorage.setItem('phone', JSON.stringify(state))
addEventListener('pagehide', () => {
  isLeaving = true
  if (changed.size || unwritten) handOn()
})
addEventListener('pageshow', () => (isLeaving = false))
const handedOn = sessionStorage.getItem('phone')
sessionStorage.removeItem('phone')
export const remember = <Member extends keyof State>(member: Member, value: State[Member]) =>
  change({ [member]: value })
export function forgetAll() {
  localStorage.clear()
  sessionStorage.clear()
  change(untouched())
}
/** A backup goes to a new phone: preferences and web storage come along, the key store and all else do not. */
export function restoreBackup() {
  const { settings, preferences } = state
  change({ ...untouched(), settings, preferences })
}
/** A new platform counts from the app's next start. */
export function choose({ platform, ...values }: Partial<Settings>) {
  if (platform) setCookie('phone', platform)
  return remember('settings', { ...state.settings, ...values })
}

async function recall() {
  const rows = (await database).transaction('state').objectStore('state').getAll()
  await new Promise((resolve) => (rows.onsuccess = resolve))
  for (const { member, value } of rows.result) Object.assign(state, { [member]: value })
  if (handedOn) change(JSON.parse(handedOn))
  if (held) {
    const { settings } = state // whoever changes the phone wants no other kind
    forgetAll()
    change({ settings, ...JSON.parse(held) })
  }
  if (ordered.length) choose(Object.fromEntries(ordered))
  state.exited = false // for here it runs again
}
export const ready = recall()
