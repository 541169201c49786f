import { Capacitor } from '@capacitor/core'
import { Preferences } from '@capacitor/preferences'
import { SecureStorage } from '@aparajita/capacitor-secure-storage'

/** True inside the native shell, false in a bare browser. */
export const isPhone = () => Capacitor.isNativePlatform()
export const platform = () => Capacitor.getPlatform() as 'ios' | 'android' | 'web'

/** What the app remembers on the device; never secrets. */
export const preferences = {
  get: async (key: string) => (await Preferences.get({ key })).value,
  set: (key: string, value: string) => Preferences.set({ key, value }),
  remove: (key: string) => Preferences.remove({ key }),
  keys: async () => (await Preferences.keys()).keys,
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
