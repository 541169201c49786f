import { Device } from '@capacitor/device'
import { preferences } from './device'
import { type Language, languages, VALID_LANGUAGES } from './languages'
import { logFailure } from './log'
import { language, setLanguage } from './texts'

export { VALID_LANGUAGES, type Language }

const names = Object.fromEntries(VALID_LANGUAGES.map((code) => [code, languages[code].name]))

/** The language of the app. */
export const Translations = {
  /** At the start: uses the language chosen in the app, or otherwise the phone's. */
  async init() {
    const stored = await preferences.get('locale')
    const device = stored ? undefined : await Device.getLanguageCode().catch(logFailure)
    await this.setLocale(stored || (device?.value ?? '').split('-')[0]!)
  },
  /** English for a language that the app doesn't have. Phones and servers know more languages. */
  closestTo: (wanted: string) => VALID_LANGUAGES.find((known) => known === wanted) ?? 'en',
  async setLocale(wanted: string) {
    const code = this.closestTo(wanted)
    await setLanguage(code)
    document.documentElement.lang = code
    void preferences.set('locale', code)
  },
  getLocale: language,
  getLocales: () => names as Record<Language, string>,
  getDefaultLocale: (): Language => 'sk',
}
