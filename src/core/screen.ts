import type { Component } from 'vue'
import type { RouteLocationNormalizedLoaded, Router, RouteRecordRaw } from 'vue-router'
import { WEmitter } from './bus'
import type { TextKey } from './texts'

export type Tab = 'Content' | 'Podcasts' | 'Notifications' | 'Account' | 'Menu' | 'Pfm'

export type Tap = (router: Router, route: RouteLocationNormalizedLoaded) => unknown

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
  info?: { title?: TextKey; text: TextKey; button?: 'yellow' }
  /** or opens a sheet with this in it; `done` runs when the sheet reports that it was confirmed. */
  sheet?: () => Promise<{ default: Component }>
  done?: Tap
}

/** The screen itself does what the tap asks for: it listens on the bus. */
export const tell =
  (event: string): Tap =>
  () =>
    WEmitter.eventBus.emit(event)
export const stepBack =
  (steps = 1): Tap =>
  (router) =>
    router.go(-steps)

/** Everything that the frame must know about a screen. The frame reads it from the current route. */
export interface ScreenMeta {
  /** A catalog key, or a function for a title that depends on more than the screen. */
  title?: TextKey | ((route: RouteLocationNormalizedLoaded) => string)
  /** A back button stands at the start of the header; a function says where it leads, if not one step back. */
  back?: true | Tap
  /** The bottom-menu tab that is marked; "Pfm" also gives the screen the look of the personal-finance part. */
  tab?: Tab
  /** How the screen comes in; otherwise it fades. Guards may change it for one navigation. */
  transition?: 'slide-left' | 'slide-right' | 'none'
  /** The title stands small in the bar from the start: the screen begins with a name of its own. */
  smallTitle?: boolean
  /** Long reading: a small title and a reading line instead of the large title. */
  reading?: boolean
  actions?: HeaderAction[]
  /** Buttons with a life of their own, before the actions; they are told `isHeaderItem`. */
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
  /** False: somebody without a session sees no "Prihlásiť" in the header. */
  loginButton?: boolean
}

declare module 'vue-router' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the only way to name the type of a route's data
  interface RouteMeta extends ScreenMeta {}
}

/** A screen is built anew when this changes. */
export const screenKey = ({ meta, name, fullPath }: RouteLocationNormalizedLoaded) =>
  meta.ownsAddress ? String(name) : fullPath

export type ScreenRoute = RouteRecordRaw & { name: string; meta?: ScreenMeta }
