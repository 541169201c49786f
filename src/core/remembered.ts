import type { Language, Overlay } from './texts'

/**
 * All that the phone remembers, secrets apart: each key with a value of its kind. What is the client's goes with a
 * sign-out. A star stands for any ending.
 */
export const remembered = {
  preferences: {
    phone: {
      locale: '' as Language,
      serverTexts: {} as Overlay,
      /** Missing until somebody was asked. */
      biometricAuthAllowed: false,
      /** Time of the last sign-in or unlock, in milliseconds. */
      lastAuthed: 0,
      /** The e-mail addresses that were verified here, the first one first. */
      '2FAAuthed': {} as Record<string, true>,
      firebaseTokenOnDevice: '',
      firebaseNotificationsSettings: [] as object[],
      areOldFirebaseNotificationsUnsubscribed: false,
      /** In which the push service sends the topics. */
      topicsLanguage: '' as Language,
      Notifications: [] as object[],
      /** Tags of what came in new and of what was then seen, as "notification_7". */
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
      /** The episode that somebody listens to, and how many seconds of it. */
      current_playing_podcast: {} as { id: string; title: string; duration: number },
      /** How far each episode was heard, in per cent; 100 is its end. */
      podcastHistory: [] as { id: string; podcastStoppedAt: number }[],
      /** Where a list stood when one of its rows was opened. */
      savedScroll: 0,
    },
    client: {
      /** The client's record, and whether they see the coach, as the server last said. */
      client: {} as object,
      /** They have accounts: without a PIN their session ends with the app. */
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
      /** What was answered when advice was offered, whoever was signed in; "later" with its day. */
      financialHealthConsent: {} as { reason?: 'approve' | 'reject' | 'later'; date?: string },
      /** Explanations that nobody wants to read again. */
      dontOpenWithdrawModal: false,
      dontOpenAnalysisModal: false,
    },
    client: {
      /** The row of a list of payments that was opened last. */
      scrollPosition: 0,
      // Payments in the clear, left by older versions.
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

/** Those of the keys that are the client's. */
export const clientsOf = (storage: keyof typeof remembered, keys: string[]) =>
  keys.filter((key) => Object.keys(remembered[storage].client).some((row) => isIn(row, key)))

/** Texts are kept as they are, all else as JSON. */
export const format = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

/** What was written under a key; nothing when it is not of the key's kind. */
export function parse(storage: keyof typeof remembered, key: string, text?: string | null) {
  const rows = Object.entries<unknown>({ ...remembered[storage].phone, ...remembered[storage].client })
  const kind = rows.find(([row]) => isIn(row, key))?.[1]
  if (!text || typeof kind === 'string') return text || null
  try {
    const value = JSON.parse(text)
    const isAlike = value !== null && typeof value === typeof kind && Array.isArray(value) === Array.isArray(kind)
    return isAlike ? value : null
  } catch {
    return null
  }
}
