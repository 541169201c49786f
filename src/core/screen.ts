import type { Component } from 'vue'
import type {
  NavigationFailure,
  RouteLocationAsPath,
  RouteLocationAsRelative,
  RouteLocationNormalized,
  RouteLocationResolved,
  Router,
} from 'vue-router'
import { type Events, WEmitter } from './bus'
import type { TextKey } from './texts'

export type Tab = 'Content' | 'Podcasts' | 'Notifications' | 'Account' | 'Menu' | 'Pfm'

/** The frame's own; `src/app/screen-names.ts` adds those of the features. */
export interface ScreenNames {
  Maintenance: true
}
export type ScreenName = keyof ScreenNames & string

/** Where one is, was or goes. */
export interface Place extends RouteLocationNormalized {
  name: ScreenName
}
/** What leads to a screen. */
export type To = string | RouteLocationAsPath | (RouteLocationAsRelative & { name?: ScreenName })

/** Decides whether a screen opens, or which one instead. */
export type Guard<V = Verdict | Promise<Verdict>> = (to: Place, from: Place) => V
type Verdict = To | boolean | void

export type Tap = (router: Router, route: Place) => void

/** A button at the end of the header. */
export interface HeaderAction {
  /** The icon's markup, and its name for screen readers. */
  icon: string
  label: TextKey
  /** The count of unseen notifications stands on it. */
  badge?: boolean
  /** What a tap does: runs this, */
  tap?: Tap
  /** explains the screen, */
  info?: { title?: TextKey; text: TextKey; button?: 'yellow'; picture?: () => Promise<{ default: string }> }
  /** or opens a sheet with this in it; `done` runs when the sheet reports that it was confirmed. */
  sheet?: () => Promise<{ default: Component }>
  done?: Tap
}

type Plain = { [Event in keyof Events]: Events[Event] extends void ? Event : never }[keyof Events]
/** The screen itself does what the tap asks for: it listens on the bus. */
export const tell =
  (event: Plain): Tap =>
  () =>
    WEmitter.eventBus.emit(event)
export const stepBack =
  (steps = 1): Tap =>
  (router) =>
    router.go(-steps)

/** What slid in from the right leaves that way again. */
export const MenuAnimation: Guard = (to, from) => {
  if (from.meta.transition === 'slide-left') to.meta.transition = 'slide-right'
}

/** Everything that the frame must know about a screen. The frame reads it from the current route. */
interface ScreenMeta {
  /** A catalog key, or a function for a title that depends on more than the screen. */
  title?: TextKey | ((route: Place) => string)
  /**
   * A back button stands at the start of the header; a function says where it leads, if not one step back. False: there
   * is none, but the title stands in the page all the same. Without it the title stands in the bar, in one line.
   */
  back?: boolean | Tap
  /** The bottom-menu tab that is marked; "Pfm" also gives the screen the look of the personal-finance part. */
  tab?: Tab
  /** How the screen comes in; otherwise it fades. Guards may change it for one navigation. */
  transition?: 'slide-left' | 'slide-right' | 'none'
  /** The title stands small in the bar from the start: the screen begins with a name of its own. */
  smallTitle?: boolean
  /** Long reading: a small title and a reading line instead of the large title. */
  reading?: boolean
  actions?: HeaderAction[]
  /** Buttons with a life of their own, before the actions. */
  buttons?: Component[]
  /** The title is the name of the person whose accounts are shown, and opens the list of shared accounts. */
  accountSwitcher?: boolean
  /** The screen draws its own header. */
  ownHeader?: boolean
  hideMenu?: boolean
  /** The screen is dark at its top: the words of the phone's status bar are light. */
  onInk?: boolean
  /** The screen writes what is chosen on it into its address, and goes on when that changes; others start anew. */
  ownsAddress?: boolean
  /** The view of a shared account stays on this screen; every other screen ends it. */
  sharedView?: boolean
  /**
   * Who sees the screen besides a client who has unlocked the app: guests, as those who open an account and have no PIN
   * yet, or everyone, also while the app is locked, for it holds nothing of a client.
   */
  opensTo?: 'guests' | 'everyone'
  /**
   * For somebody without a session "Prihlásiť" stands in the header, in place of its other buttons. "beside": next to
   * them. False: there is none.
   */
  loginButton?: boolean | 'beside'
}

/** A screen's row. What its functions return is not looked at here: they name screens, and the names stand here. */
export interface ScreenRoute {
  path: string
  name: 'Login' | (string & {}) // a plain `string` would forget which
  component: () => Promise<any>
  beforeEnter?: Entry | [Entry, ...Entry[]]
  meta?: ScreenMeta
}
type Entry = (to: Place, from: Place) => any

declare module 'vue-router' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the only way to name the type of a route's data
  interface RouteMeta extends ScreenMeta {}
  interface RouteLocationNormalizedLoadedGeneric {
    name: ScreenName
  }
  interface Router {
    push(to: To): Promise<NavigationFailure | void>
    replace(to: To): Promise<NavigationFailure | void>
    resolve(to: To): RouteLocationResolved
    beforeEach(guard: Guard): () => void
    afterEach(hook: (to: Place, from: Place, failure?: NavigationFailure | void) => unknown): () => void
  }
}

/** A screen is built anew when this changes. */
export const screenKey = ({ meta, name, fullPath }: Place) => (meta.ownsAddress ? name : fullPath)
