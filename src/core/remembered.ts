import type { Language, Overlay } from './texts'

/**
 * All values that the app stores on the phone, except secrets. Each key has an example value, which defines its type. A
 * sign-out deletes everything under `client`. A star at the end of a key matches any text.
 */
export const remembered = {
  preferences: {
    phone: {
      locale: '' as Language,
      serverTexts: {} as Overlay,
      /** Missing until the user was asked. */
      biometricAuthAllowed: false,
      /** Time of the last sign-in or unlock, in milliseconds. */
      lastAuthed: 0,
      /** The e-mail addresses that were verified on this phone, in this order. */
      '2FAAuthed': {} as Record<string, true>,
      firebaseTokenOnDevice: '',
      firebaseNotificationsSettings: [] as object[],
      areOldFirebaseNotificationsUnsubscribed: false,
      /** The language of the subscribed push topics. */
      topicsLanguage: '' as Language,
      Notifications: [] as object[],
      /** Tags of new items, and of those that were seen, such as "notification_7". */
      newNotificationIds: [] as string[],
      seenNotificationIds: [] as string[],
      newBlogIds: [] as string[],
      seenBlogIds: [] as string[],
      newPodcastIds: [] as string[],
      seenPodcastIds: [] as string[],
      QuickDepositDontShowAgain: false,
      InviteFriendsDontShowAgain: false,
      /** The row of the menu that was tapped last. */
      lastOpenedAccor: 0,
      app_review_modal: {} as object,
      bookmarks: [] as { data: string; type: 'blog' | 'podcast'; id: string | number }[],
      /** Articles that were opened. */
      readBlogs: [] as string[],
      /** The current episode, and how many seconds of it were played. */
      current_playing_podcast: {} as { id: string; title: string; duration: number },
      /** How much of each episode was played, in percent. */
      podcastHistory: [] as { id: string; podcastStoppedAt: number }[],
      /** The scroll position of a list when one of its rows was opened. */
      savedScroll: 0,
    },
    client: {
      /** The client's record, and whether the client sees the coach, from the last responses. */
      client: {} as object,
      /** True if the client has accounts. Without a PIN, the session then ends when the app closes. */
      needsPin: false,
      OnboardingProcess: {} as object,
      OnboardingInProgress: {} as object,
      accountsDashboardCache: {} as object,
      'cache_account_*': {} as object,
      exponeaNotificationsSettings: [] as object[],
      searchedDateRange: [] as string[],
      searchedAccounts: [] as object[],
      transactionSearchedDateRange: [] as string[],
      /** Ids of accounts, and whether their payments are listed. */
      transactionSearchedAccounts: [] as [string, boolean][],
      searchedFADateRange: [] as string[],
      searchedFAAccounts: [] as [string, boolean][],
      /** The payments that were listed last for a budget's category. */
      CACHE_TRANSACTIONS: {} as { catId: number; transactions: object[] },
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
      // Unencrypted payments that older versions of the app have stored.
      originalTransaction: {} as object,
      transactionDetails: {} as object,
      newTransactionDetails: {} as object,
    },
  },
}

type Named<T> = { [Key in keyof T as Key extends `${infer Start}*` ? `${Start}${string}` : Key]: T[Key] }
type Rows<T extends { phone: object; client: object }> = Named<T['phone'] & T['client']>
export type Preferences = Rows<typeof remembered.preferences>
export type PageStorage = Rows<typeof remembered.localStorage>

const isIn = (row: string, key: string) => (row.endsWith('*') ? key.startsWith(row.slice(0, -1)) : key === row)

/** Returns the keys that belong to the client. */
export const clientKeys = (storage: keyof typeof remembered, keys: string[]) =>
  keys.filter((key) => Object.keys(remembered[storage].client).some((row) => isIn(row, key)))

/** Texts are stored unchanged, everything else as JSON. */
export const format = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

/** Reads a stored value. Returns null if it does not have the type of this key. */
export function parse(storage: keyof typeof remembered, key: string, text?: string | null) {
  const rows = Object.entries<unknown>({ ...remembered[storage].phone, ...remembered[storage].client })
  const example = rows.find(([row]) => isIn(row, key))?.[1]
  if (!text || typeof example === 'string') return text || null
  try {
    const value = JSON.parse(text)
    const isAlike = value !== null && typeof value === typeof example && Array.isArray(value) === Array.isArray(example)
    return isAlike ? value : null
  } catch {
    return null
  }
}
