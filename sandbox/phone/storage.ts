/*
 * Answers the calls of two storage plugins from the phone's shared `state`. Reads look into it
 * directly; writes hand a new record to `remember`, which updates memory at once and saves soon
 * after.
 */
import { remember, state } from './state.ts'

const without = (record: Record<string, string>, key: string) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name !== key))
/**
 * `capacitor-storage_userPin` becomes `userPin`, the form that `?holds=` uses as well.
 */
const plain = (prefixedKey: string) => prefixedKey.replace('capacitor-storage_', '')

export const secure = {
  SecureStorage: {
    internalGetItem: ({ prefixedKey }: { prefixedKey: string }) => ({ data: state.secure[plain(prefixedKey)] ?? null }),
    internalSetItem: ({ prefixedKey, data }: { prefixedKey: string; data: string }) =>
      remember('secure', { ...state.secure, [plain(prefixedKey)]: data }),
    async internalRemoveItem({ prefixedKey }: { prefixedKey: string }) {
      // Checked before the removal, since afterwards the key is gone.
      const success = plain(prefixedKey) in state.secure
      await remember('secure', without(state.secure, plain(prefixedKey)))
      return { success }
    },
  },
}

export const preferences = {
  Preferences: {
    get: ({ key }: { key: string }) => ({ value: state.preferences[key] ?? null }),
    set: ({ key, value }: { key: string; value: string }) =>
      remember('preferences', { ...state.preferences, [key]: value }),
    remove: ({ key }: { key: string }) => remember('preferences', without(state.preferences, key)),
    keys: () => ({ keys: Object.keys(state.preferences) }),
  },
}
