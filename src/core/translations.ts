import { Device } from '@capacitor/device'
import { preferences } from './device'
import { logFailure } from './log'
import { type Language, language, setLanguage, VALID_LANGUAGES } from './texts'

export { VALID_LANGUAGES, type Language }

const names: Record<Language, string> = {
  sk: 'Slovenčina',
  en: 'English',
  cs: 'Čeština',
  pl: 'Polski',
  hu: 'Magyar',
  hr: 'Hrvatski',
  ro: 'Română',
}
const valid = (code: string) => VALID_LANGUAGES.find((known) => known === code) ?? 'en'

/** Which language the app speaks. */
export const Translations = {
  /** At start: the language chosen on this device, else the device's own, else English. */
  async init() {
    const stored = await preferences.get('locale')
    const device = stored ? undefined : await Device.getLanguageCode().catch(logFailure)
    await this.setLocale(valid(stored || (device?.value ?? '').split('-')[0]!))
  },
  async setLocale(code: Language) {
    await setLanguage(code)
    document.documentElement.lang = code
    void preferences.set('locale', code)
  },
  getLocale: language,
  getLocales: () => names,
  getDefaultLocale: (): Language => 'sk',
}
