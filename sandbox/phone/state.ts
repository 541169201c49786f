export interface Settings {
  platform: 'ios' | 'android' | 'web'
  manufacturer: string
  language: string
  biometrics: 'none' | 'face-recognition' | 'face-authentication' | 'iris' | 'touch' | 'fingerprint'
  verify: 'yes' | 'no' | 'ask'
  pushPermission: 'prompt' | 'granted' | 'denied'
  /** Silent: the push service and the engagement platform never respond, as without a connection. */
  pushService: 'answers' | 'silent'
  tracking: 'authorized' | 'denied'
  bankingApps: boolean
  share: 'done' | 'copied' | 'cancelled'
  /** Whether the user closes an opened document. On an iPhone, it also closes when the user leaves the app. */
  documents: 'closed' | 'kept open'
  identity: { STATUS: string; REASON: string } | 'ask'
}
export interface Push {
  id?: string
  title?: string
  body?: string
  data: Record<string, unknown>
}

/** True in tests, which can neither answer questions nor look at new tabs. */
export const automated = navigator.webdriver

const address = new URL(location.href)
/** Reads a parameter of the address and removes it, so that a reload does not apply it again. */
function takeParameter(name: string) {
  const value = address.searchParams.get(name)
  address.searchParams.delete(name)
  return value
}
const cookie = (name: string) => document.cookie.match(`(?:^|; )${name}=([^;]*)`)?.[1]
const setCookie = (name: string, value: string) =>
  void (document.cookie = `${name}=${encodeURIComponent(value)}; path=/; SameSite=Lax`)

// The app needs the platform at once, and the servers need the world with the first request. So both are cookies.
for (const name of ['phone', 'world']) {
  const value = takeParameter(name)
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
const settingsInAddress = Object.keys(defaults).flatMap((name) => {
  const value = takeParameter(name)
  return value ? [[name, { true: true, false: false }[value] ?? value]] : []
})
/** `?holds={"secure":{"userPin":"1234"}}` starts with a new phone that has stored this data. */
const dataInAddress = takeParameter('holds')
history.replaceState(history.state, '', address)

const untouched = () => ({
  /** Only the changed ones. `settings()` returns all. */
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
  /** Services that fail at the moment. */
  failing: [] as string[],
})
type State = ReturnType<typeof untouched>
export type PhoneState = State & { settings: Settings }

/** All data of the phone. Wait for `ready` before you read it. */
export const state = untouched()
export const settings = (): Settings => ({ ...defaults, ...state.settings })

// In its own database, so that it is still there after a reload of the app.
const database = new Promise<IDBDatabase>((resolve, reject) => {
  const request = indexedDB.open('phone')
  request.onupgradeneeded = () => request.result.createObjectStore('state', { keyPath: 'member' })
  request.onsuccess = () => resolve(request.result)
  request.onerror = () => reject(request.error)
})
const otherPages = new BroadcastChannel('phone') // several tabs may show the same phone
otherPages.onmessage = ({ data }) => void Object.assign(state, data)

const changed = new Set<keyof State>()
let unwritten = 0
/** Writes all recent changes together, and sends them to other tabs. */
async function write() {
  const members = [...changed]
  changed.clear()
  otherPages.postMessage(Object.fromEntries(members.map((member) => [member, state[member]])))
  unwritten++
  const transaction = (await database).transaction('state', 'readwrite')
  transaction.oncomplete = () => unwritten--
  for (const member of members) transaction.objectStore('state').put({ member, value: state[member] })
  transaction.commit() // immediately, since the page may be closing
}
function change(values: Partial<State>) {
  Object.assign(state, values)
  if (!changed.size) setTimeout(write, 50)
  for (const member of Object.keys(values)) changed.add(member as keyof State)
  if (isLeaving) storeForNextPage()
}

// When a page closes, WebKit drops unfinished writes. So the next page gets the state through sessionStorage.
let isLeaving = false
const storeForNextPage = () => sessionStorage.setItem('phone', JSON.stringify(state))
addEventListener('pagehide', () => {
  isLeaving = true
  if (changed.size || unwritten) storeForNextPage()
})
addEventListener('pageshow', () => (isLeaving = false))
const fromLastPage = sessionStorage.getItem('phone')
sessionStorage.removeItem('phone')
export const remember = <Member extends keyof State>(member: Member, value: State[Member]) =>
  change({ [member]: value })
export function forgetAll() {
  localStorage.clear()
  sessionStorage.clear()
  change(untouched())
}
/** A backup contains only preferences and web storage, not the key store. */
export function restoreBackup() {
  const { settings, preferences } = state
  change({ ...untouched(), settings, preferences })
}
/** Changes settings. A new platform needs a restart of the app. */
export function choose({ platform, ...values }: Partial<Settings>) {
  if (platform) setCookie('phone', platform)
  return remember('settings', { ...state.settings, ...values })
}

async function load() {
  const rows = (await database).transaction('state').objectStore('state').getAll()
  await new Promise((resolve) => (rows.onsuccess = resolve))
  for (const { member, value } of rows.result) Object.assign(state, { [member]: value })
  if (fromLastPage) change(JSON.parse(fromLastPage))
  if (dataInAddress) {
    const { settings } = state // the new phone keeps its settings
    forgetAll()
    change({ settings, ...JSON.parse(dataInAddress) })
  }
  if (settingsInAddress.length) choose(Object.fromEntries(settingsInAddress))
  state.exited = false
}
export const ready = load()
