import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { clientsOf, format, type PageStorage, parse, type Preferences as Kept } from './remembered'

/** True inside the native shell, false in a bare browser. */
export const isPhone = () => Capacitor.isNativePlatform()
export const platform = () => Capacitor.getPlatform() as 'ios' | 'android' | 'web'

const tell = (failure: Error) => console.error(failure.message) // the log itself stands on this file

/** What the app remembers on the device; never secrets. A store that is full or broken keeps nobody from going on. */
export const preferences = {
  get: async <Key extends keyof Kept>(key: Key): Promise<Kept[Key] | null> =>
    parse('preferences', key, (await Preferences.get({ key }).catch(tell))?.value),
  set: <Key extends keyof Kept>(key: Key, value: Kept[Key]) =>
    Preferences.set({ key, value: format(value) }).catch(tell),
  remove: (key: keyof Kept) => Preferences.remove({ key }).catch(tell),
}

/** The page's own storage, for what must be there at once and what others read or write beside the app. */
export const pageStorage = {
  get: <Key extends keyof PageStorage>(key: Key): PageStorage[Key] | null =>
    parse('localStorage', key, localStorage.getItem(key)),
  set: <Key extends keyof PageStorage>(key: Key, value: PageStorage[Key]) => localStorage.setItem(key, format(value)),
  remove: (key: keyof PageStorage) => localStorage.removeItem(key),
}

/** Removes what is the client's, secrets apart. */
export async function forgetClientsRows() {
  clientsOf('localStorage', Object.keys(localStorage)).forEach((key) => localStorage.removeItem(key))
  const keys = (await Preferences.keys().catch(tell))?.keys ?? []
  await Promise.all(clientsOf('preferences', keys).map((key) => Preferences.remove({ key }).catch(tell)))
}

type Secret = 'JWT' | 'userPin'
const untilThePageEnds = new Map<Secret, string>()

/** The device's key store. A bare browser has none: there a secret lives as long as the page. */
export const secureStore = {
  get: async (key: Secret) => (isPhone() ? SecureStorage.getItem(key) : (untilThePageEnds.get(key) ?? null)),
  set: async (key: Secret, value: string) =>
    isPhone() ? SecureStorage.setItem(key, value) : void untilThePageEnds.set(key, value),
  remove: async (key: Secret) =>
    isPhone() ? void (await SecureStorage.removeItem(key)) : void untilThePageEnds.delete(key),
}
