import type { Settings } from './settings-table'

declare const __SETTINGS__: Settings // put in by the build, see vite.config.ts

export const settings = __SETTINGS__
