import type { Language } from './languages'
import type { Overlay } from './texts'

/** Returns what can be used of `value`, or `undefined`. The table below explains the examples. */
function fitting(example: unknown, value: any): unknown {
  if (typeof example === 'function') return example(value) ? value : undefined
  if (value === null || typeof value !== typeof example || Array.isArray(value) !== Array.isArray(example)) return
  if (Array.isArray(example)) {
    const entries = (value as unknown[]).map((entry) => fitting(example[0], entry))
    return entries.filter((entry) => entry !== undefined)
  }
  if (typeof example !== 'object') return value
  const members = Object.entries(example!).map(([name, member]) => [name, fitting(member, value[name])] as const)
  return members.some(([, member]) => member === undefined) ? undefined : { ...value, ...Object.fromEntries(members) }
}
function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

type Check<Value> = (value: any) => value is Value
const check = <Value>(rule: (value: any) => boolean) => rule as Check<Value>

const isFilled = check<string>((value) => typeof value === 'string' && value !== '')
const isId = check<string | number>((value) => isFilled(value) || typeof value === 'number')
const isKind = check<'blog' | 'podcast'>((value) => value === 'blog' || value === 'podcast')
const isItemAsJson = check<string>((value) => isFilled(value) && Boolean(fitting({ title: '' }, readJson(value))))
const isChoice = check<[id: string, isIncluded: boolean]>(
  (value) => Array.isArray(value) && isFilled(value[0]) && typeof value[1] === 'boolean',
)
/** Periods that are stored by their name, because their days change with the date. */
const periods = ['thisMonth', 'lastMonth', 'lastThirtyDays', 'thisYear', 'lastYear'] as const
export type Period = (typeof periods)[number]
/** See `KeptRange`. */
const isRange = check<string[]>((value) => {
  if (!Array.isArray(value)) return false
  const [from, to] = value
  const isDay = (day: unknown) => !day || (isFilled(day) && Date.parse(day) > 0)
  return from === 'nolimit' || periods.includes(from) || (isDay(from) && isDay(to))
})
const isOverlay = check<Overlay>((value) =>
  Object.values(Object(value)).every((texts) => Object.values(Object(texts)).every((text) => typeof text === 'string')),
)

const topics = [{ id: '', title: '', group_title: '', is_subscribed: false }]

/**
 * All values that the app stores on the phone, except secrets. A sign-out deletes everything under `client`. A star at
 * the end of a key matches any text.
 *
 * Each key has an example value, which defines its type. Older versions and backups may have left other values, so a
 * stored value is used only if it is like its example:
 * - An object must have all members of the example. It may have more.
 * - In a list, only the entries that are like the first one of the example are used.
 * - A function checks the value itself.
 */
export const remembered = {
  preferences: {
    phone: {
      locale: '' as Language,
      serverTexts: isOverlay,
      /** Missing until the user was asked. */
      biometricAuthAllowed: false,
      /** Time of the last sign-in or unlock, in milliseconds. */
      lastAuthed: 0,
      firebaseTokenOnDevice: '',
      firebaseNotificationsSettings: topics,
      areOldFirebaseNotificationsUnsubscribed: false,
      /** The language of the subscribed push topics. */
      topicsLanguage: '' as Language,
      Notifications: [{ id: isId, title: isFilled }],
      /** Tags of new items, and of those that were seen, such as "notification_7". */
      newNotificationIds: [''],
      seenNotificationIds: [''],
      newBlogIds: [''],
      seenBlogIds: [''],
      newPodcastIds: [''],
      seenPodcastIds: [''],
      QuickDepositDontShowAgain: false,
      InviteFriendsDontShowAgain: false,
      /** The row of the menu that was tapped last. */
      lastOpenedAccor: 0,
      app_review_modal: { date: '', numberOfDisplays: 0, alreadySubmited: false },
      bookmarks: [{ data: isItemAsJson, type: isKind, id: isId }],
      /** Articles that were opened. */
      readBlogs: [isId],
      /** The current episode, and how many seconds of it were played. */
      current_playing_podcast: { id: '', title: '', duration: 0 },
      /** How much of each episode was played, in percent. */
      podcastHistory: [{ id: '', podcastStoppedAt: 0 }],
      /** The scroll position of a list when one of its rows was opened. */
      savedScroll: 0,
    },
    client: {
      /** The client's record, and whether the client sees the coach, from the last responses. */
      client: { clientInfo: {}, isCoachVisible: false },
      /** True if the client has accounts. Without a PIN, the session then ends when the app closes. */
      needsPin: false,
      OnboardingProcess: {},
      OnboardingInProgress: { id_hash: isFilled } as object,
      accountsDashboardCache: {
        accounts: [{ number: isFilled, formatted: {} }],
        summary: { formatted: {} },
      } as object,
      'cache_account_*': { number: isFilled, formatted: {} } as object,
      exponeaNotificationsSettings: topics,
      searchedDateRange: isRange,
      searchedAccounts: [isChoice],
      transactionSearchedDateRange: isRange,
      /** Ids of accounts, and whether their payments are listed. */
      transactionSearchedAccounts: [isChoice],
      searchedFADateRange: isRange,
      searchedFAAccounts: [isChoice],
      /** The payments that were listed last for a budget's category. */
      CACHE_TRANSACTIONS: { catId: 0, transactions: [{ id: 0 }] },
      /** E-mail addresses that older versions of the app have stored. Each start deletes them. */
      '2FAAuthed': {},
    },
  },
  localStorage: {
    phone: {
      /** Apple's push token: the engagement platform needs it. */
      APN_TOKEN: '',
      /** Read by the chat widget. */
      EW_OPENED: false,
      /** Set by hand, see `HttpMock`. */
      httpMock: '',
      /** The answer to the offer of advice, shared by all clients of this phone. "later" has a date. */
      financialHealthConsent: {} as { reason?: 'approve' | 'reject' | 'later'; date?: string },
      /** Explanations that the user does not want to see again. */
      dontOpenWithdrawModal: false,
      dontOpenAnalysisModal: false,
    },
    client: {
      /** The row of a list of payments that was opened last. */
      scrollPosition: 0,
      // Unencrypted payments that older versions of the app have stored. Each start deletes them.
      originalTransaction: {},
      transactionDetails: {},
      newTransactionDetails: {},
    },
  },
}

type Like<Example> = Example extends ((value: unknown) => value is infer Value)
  ? Value
  : Example extends (infer Entry)[]
    ? Like<Entry>[]
    : Example extends object
      ? { [Name in keyof Example]: Like<Example[Name]> }
      : Example
type Named<T> = { [Key in keyof T as Key extends `${infer Start}*` ? `${Start}${string}` : Key]: Like<T[Key]> }
type Storage<T extends { phone: object; client: object }> = Named<T['phone'] & T['client']>
export type Preferences = Storage<typeof remembered.preferences>
export type PageStorage = Storage<typeof remembered.localStorage>

const isIn = (row: string, key: string) => (row.endsWith('*') ? key.startsWith(row.slice(0, -1)) : key === row)

type Rows = typeof remembered
export type ClientRow = { [Storage in keyof Rows]: keyof Rows[Storage]['client'] }[keyof Rows]
/** Returns the keys that belong to the client, or only those of some rows. Without `keys`, it returns the rows. */
export function clientKeys(storage: keyof Rows, keys?: string[], rows?: ClientRow[]) {
  const wanted = Object.keys(remembered[storage].client).filter((row) => !rows || rows.includes(row as ClientRow))
  return (keys ?? wanted).filter((key) => wanted.some((row) => isIn(row, key))) as any[]
}

/** Texts are stored unchanged, everything else as JSON. */
export const format = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

/** Reads a stored value. Returns null if it is not like the example of this key. */
export function parse(storage: keyof typeof remembered, key: string, text?: string | null): any {
  const rows = Object.entries<unknown>({ ...remembered[storage].phone, ...remembered[storage].client })
  const example = rows.find(([row]) => isIn(row, key))?.[1]
  if (!text || typeof example === 'string') return text || null
  return fitting(example, readJson(text)) ?? null
}
