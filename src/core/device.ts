import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { SecureStorage } from '@aparajita/capacitor-secure-storage'

/** True inside the native shell, false in a bare browser. */
export const isPhone = () => Capacitor.isNativePlatform()
export const platform = () => Capacitor.getPlatform() as 'ios' | 'android' | 'web'

const tell = (failure: Error) => console.error(failure.message) // the log itself stands on this file

/** What the app remembers on the device; never secrets. A store that is full or broken keeps nobody from going on. */
export const preferences = {
  get: async (key: string) => (await Preferences.get({ key }).catch(tell))?.value ?? null,
  set: (key: string, value: string) => Preferences.set({ key, value }).catch(tell),
  remove: (key: string) => Preferences.remove({ key }).catch(tell),
  keys: async () => (await Preferences.keys().catch(tell))?.keys ?? [],

  /** A list or record that was written as JSON. One that can't be read counts as absent. */
  async read<T extends object>(key: string, absent: T): Promise<T> {
    try {
      const value = JSON.parse((await preferences.get(key)) || 'null')
      const isAlike = value && typeof value === 'object' && Array.isArray(value) === Array.isArray(absent)
      return isAlike ? value : absent
    } catch {
      return absent
    }
  },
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
