import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { clientKeys, format, type PageStorage, parse, type Preferences as Kept } from './remembered'

/** True in the native shell, false in a browser. */
export const isPhone = () => Capacitor.isNativePlatform()
export const platform = () => Capacitor.getPlatform() as 'ios' | 'android' | 'web'

const logError = (failure: Error) => console.error(failure.message) // log.ts imports this file

/** Values stored on the device, never secrets. Errors of the storage are only logged: the app also works without it. */
export const preferences = {
  get: async <Key extends keyof Kept>(key: Key): Promise<Kept[Key] | null> =>
    parse('preferences', key, (await Preferences.get({ key }).catch(logError))?.value),
  set: <Key extends keyof Kept>(key: Key, value: Kept[Key]) =>
    Preferences.set({ key, value: format(value) }).catch(logError),
  remove: (key: keyof Kept) => Preferences.remove({ key }).catch(logError),
}

/** `localStorage`, for values that are needed at once or that other scripts read or write. */
export const pageStorage = {
  get: <Key extends keyof PageStorage>(key: Key): PageStorage[Key] | null =>
    parse('localStorage', key, localStorage.getItem(key)),
  set: <Key extends keyof PageStorage>(key: Key, value: PageStorage[Key]) => localStorage.setItem(key, format(value)),
  remove: (key: keyof PageStorage) => localStorage.removeItem(key),
}

/** Deletes all stored values of the client, except secrets. */
export async function deleteClientValues() {
  clientKeys('localStorage', Object.keys(localStorage)).forEach((key) => localStorage.removeItem(key))
  const keys = (await Preferences.keys().catch(logError))?.keys ?? []
  await Promise.all(clientKeys('preferences', keys).map((key) => Preferences.remove({ key }).catch(logError)))
}

type Secret = 'JWT' | 'userPin'
const browserSecrets = new Map<Secret, string>()

/** The secure storage of the phone. A browser has none: there, secrets are kept until the page closes. */
export const secureStore = {
  get: async (key: Secret) => (isPhone() ? SecureStorage.getItem(key) : (browserSecrets.get(key) ?? null)),
  set: async (key: Secret, value: string) =>
    isPhone() ? SecureStorage.setItem(key, value) : void browserSecrets.set(key, value),
  remove: async (key: Secret) =>
    isPhone() ? void (await SecureStorage.removeItem(key)) : void browserSecrets.delete(key),
}
