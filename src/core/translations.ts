import { Device } from '@capacitor/device'
import { preferences } from './device'
import { type Language, languages, VALID_LANGUAGES } from './languages'
import { logFailure } from './log'
import { setLanguage } from './texts'

const names = Object.fromEntries(VALID_LANGUAGES.map((code) => [code, languages[code].name]))

/** English for a language that the app doesn't have. Phones and servers know more languages. */
const closestTo = (wanted: string) => VALID_LANGUAGES.find((known) => known === wanted) ?? 'en'
async function show(wanted: string) {
  const code = closestTo(wanted)
  await setLanguage(code)
  document.documentElement.lang = code
  return code
}

/** The language of the app. */
export const Translations = {
  /** At the start: uses the language chosen in the app, or otherwise the phone's. */
  async init() {
    const stored = await preferences.get('locale')
    const device = stored ? undefined : await Device.getLanguageCode().catch(logFailure)
    const code = await show(stored || (device?.value ?? '').split('-')[0]!)
    if (!stored) void preferences.change('locale', (chosen) => chosen ?? code)
  },
  closestTo,
  async setLocale(wanted: string) {
    void preferences.set('locale', await show(wanted))
  },
  getLocales: () => names as Record<Language, string>,
  /** @deprecated Nothing uses it. The firm wants to keep it. */
  getDefaultLocale: (): Language => 'sk',
}
