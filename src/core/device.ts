import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { clientKeys, type ClientRow, format, type PageStorage, parse, type Preferences as Kept } from './remembered'
import { queue } from './wait'

/** True in the native shell, false in a browser. */
export const isPhone = () => Capacitor.isNativePlatform()
export const platform = () => Capacitor.getPlatform() as 'ios' | 'android' | 'web'

const logError = (failure: Error) => console.error(failure.message) // log.ts imports this file

/** Like `preferences.get`, but fails if the phone can't read the value. */
const read = async <Key extends keyof Kept>(key: Key): Promise<Kept[Key] | null> =>
  parse('preferences', key, (await Preferences.get({ key })).value)
const inTurn = queue()

/**
 * Values stored on the device, never secrets. Errors of the storage are only logged: the app also works without it.
 *
 * Never write back what `get` has returned: after an error that would delete the stored value. Use `change`, or `read`.
 */
export const preferences = {
  /** Null if there is no value, or if the phone can't read it. */
  get: async <Key extends keyof Kept>(key: Key) => (await read(key).catch(logError)) ?? null,
  read,
  set: <Key extends keyof Kept>(key: Key, value: Kept[Key]) =>
    Preferences.set({ key, value: format(value) }).catch(logError),
  /**
   * Changes a stored value, and resolves with the new one. Changes run one after another. If the phone can't read the
   * old value, nothing is stored.
   */
  change<Key extends keyof Kept>(key: Key, edit: (stored: Kept[Key] | null) => Kept[Key]) {
    const change = async () => {
      const value = edit(await read(key))
      await preferences.set(key, value)
      return value
    }
    return inTurn(change).catch(logError)
  },
  remove: (key: keyof Kept) => Preferences.remove({ key }).catch(logError),
}

/** The web storage can fail, for example when the phone is full. */
function tryStorage<Result>(use: () => Result) {
  try {
    return use()
  } catch (failure) {
    logError(failure as Error)
  }
}
/** `localStorage`, for values that are needed at once or that other scripts read or write. Errors are only logged. */
export const pageStorage = {
  get<Key extends keyof PageStorage>(key: Key): PageStorage[Key] | null {
    const text = tryStorage(() => localStorage.getItem(key))
    return parse('localStorage', key, text)
  },
  set: <Key extends keyof PageStorage>(key: Key, value: PageStorage[Key]) =>
    tryStorage(() => localStorage.setItem(key, format(value))),
  remove: (key: keyof PageStorage) => tryStorage(() => localStorage.removeItem(key)),
}

/** Deletes the stored values of the client, or only those of some rows of the table. Does not delete secrets. */
export async function deleteClientValues(rows?: ClientRow[]) {
  tryStorage(() => clientKeys('localStorage', Object.keys(localStorage), rows).forEach(pageStorage.remove))
  const stored = await Preferences.keys().catch(logError)
  await Promise.all(clientKeys('preferences', stored?.keys, rows).map(preferences.remove))
}

/** True if a client has left values on this phone. A guest can have an onboarding, too. */
export async function holdsClientValues() {
  const stored = await Preferences.keys().catch(logError)
  return clientKeys('preferences', stored?.keys).some((key) => !key.startsWith('Onboarding'))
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
