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

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- `src/app/screen-names.ts` adds the names
export interface ScreenNames {}
export type ScreenName = keyof ScreenNames & string

/** A route with the name of one of the app's screens. */
export interface Place extends RouteLocationNormalized {
  name: ScreenName
}
/** A target to navigate to. */
export type To = string | RouteLocationAsPath | (RouteLocationAsRelative & { name?: ScreenName })

/** Decides whether a screen opens, or another one instead. */
export type Guard<V = Verdict | Promise<Verdict>> = (to: Place, from: Place) => V
type Verdict = To | boolean | void

export type Tap = (router: Router, route: Place) => void

/** Explains a screen in a sheet. */
interface Explanation {
  title?: TextKey
  text: TextKey
  button?: 'yellow'
  picture?: () => Promise<{ default: string }>
}
/** A button at the end of the header. */
export type HeaderAction = {
  /** The icon's markup, and its name for screen readers. */
  icon: string
  label: TextKey
  /** Shows the number of unseen notifications on the button. */
  badge?: boolean
} & (
  | { tap: Tap }
  | { info: Explanation }
  /** Opens a sheet with this component. `done` runs when the user has confirmed the sheet. */
  | { sheet: () => Promise<{ default: Component }>; done?: Tap }
)

type Plain = { [Event in keyof Events]: Events[Event] extends void ? Event : never }[keyof Events]
/** For a button whose work the screen does: emits an event, which the screen handles with `onEvent`. */
export const emitEvent =
  (event: Plain): Tap =>
  () =>
    WEmitter.eventBus.emit(event)
export const stepBack =
  (steps = 1): Tap =>
  (router) =>
    router.go(-steps)

/** A screen that slid in from the right slides out to the right. */
export const MenuAnimation: Guard = (to, from) => {
  if (from.meta.transition === 'slide-left') to.meta.transition = 'slide-right'
}

/** Everything that the frame must know about a screen. The frame reads it from the current route. */
interface ScreenMeta {
  /** A catalog key, or a function for a title that depends on more than the screen. */
  title?: TextKey | ((route: Place) => string)
  /** A back button in the header. It goes one step back, or runs the function. */
  back?: true | Tap
  /** By default, the large title is in the page if there is a back button, otherwise in the header. */
  largeTitle?: 'page'
  /** The bottom-menu tab that is marked. */
  tab?: Tab
  /**
   * The animation when the screen opens. The default is a fade, and "slide-left" is for screens that open from the menu. Guards
   * may change it for one navigation.
   */
  transition?: 'slide-left' | 'slide-right' | 'none'
  /** Only a small title in the header, because the screen begins with its own heading. */
  smallTitle?: boolean
  /** For articles: a small title and a line that shows the progress, instead of the large title. */
  reading?: boolean
  actions?: HeaderAction[]
  /** Buttons with their own logic, shown before the actions. */
  buttons?: Component[]
  /** The title is the name of the person whose accounts are shown, and opens the list of shared accounts. */
  accountSwitcher?: boolean
  /** The screen draws its own header. */
  ownHeader?: boolean
  hideMenu?: boolean
  /** The top of the screen is dark, so the phone's status bar needs light text. */
  onInk?: boolean
  /** The screen stores the user's choices in its address, and stays open when it changes. Other screens start again. */
  ownsAddress?: boolean
  /** The view of a shared account stays on this screen; every other screen ends it. */
  sharedView?: boolean
  /**
   * By default, a screen opens only for a client after the PIN. "guests": it also opens without a sign-in, and while the
   * user opens a first account. "everyone": it also opens while the app is locked, because it shows no client data.
   */
  opensTo?: 'guests' | 'everyone'
  /**
   * Users who are not signed in see "Prihlásiť" in the header instead of its other buttons. "beside": next to them.
   * False: never.
   */
  loginButton?: boolean | 'beside'
}

/**
 * A row of `routes.ts`. The results of guards are not typed here: they contain screen names, which come from these
 * rows.
 */
export interface ScreenRoute {
  path: string
  name: 'Login' | (string & {}) // with a plain `string`, the compiler would lose the exact name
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

/** A screen is created again when this key changes. */
export const screenKey = ({ meta, name, fullPath }: Place) => (meta.ownsAddress ? name : fullPath)
