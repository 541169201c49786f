import type { NavigationGuard, RouteRecordRaw } from 'vue-router'
import type { TextKey } from './texts'

export type Tab = 'Content' | 'Podcasts' | 'Notifications' | 'Account' | 'Menu' | 'Pfm'

/** Everything that the frame must know about a screen. The frame reads it from the current route. */
export interface ScreenMeta {
  /** A catalog key, or a function for a title that depends on more than the route. */
  title?: TextKey | (() => string)
  /** A back button stands at the start of the header. */
  back?: boolean
  /** The bottom-menu tab that is marked; "Pfm" also gives the screen the look of the personal-finance part. */
  tab?: Tab
  transition?: 'slide-left'
  /** Long reading: a small title and a reading line instead of the large title. */
  reading?: boolean
  /** The buttons at the end of the header, by name. */
  actions?: readonly string[]
  /** The screen draws its own step header. */
  ownHeader?: boolean
  hideMenu?: boolean
  /** The view of a shared account stays on this screen; every other screen ends it. */
  sharedView?: boolean
  /** Somebody without a session sees "Prihlásiť" in the header; true unless said otherwise. */
  loginButton?: boolean
}

declare module 'vue-router' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the only way to name the type of a route's data
  interface RouteMeta extends ScreenMeta {}
}

export type ScreenRoute = RouteRecordRaw & { meta?: ScreenMeta; beforeEnter?: NavigationGuard | NavigationGuard[] }
