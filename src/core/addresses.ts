import { settings } from './settings'
import { type Language, language, t, type TextKey } from './texts'

/** `instead`: who reads which other language where there is none of their own. */
type Instead = Partial<Record<Language, Language>>
const page = (path: string, instead: Instead = {}) =>
  `${settings.webBaseUrl}/${instead[language()] ?? language()}/${path}`

const questions = 'o-nas/caste-otazky-faq' // as Slovaks have it

/** Pages and documents of the firm's web site, in the app's language. */
export const addresses = {
  /** A page whose path stands in the catalogs. */
  site: (path: TextKey) => page(t(path)),
  terms: () => page('terms-of-use.pdf'),
  privacy: (instead?: Instead) => page('privacy-policy.pdf', instead),
  preTrade: () => page('pre-contractual-information.pdf', { ro: 'sk' }),
  /** Frequent questions. `anchor`: "#info-1" tells where one's account number stands. */
  questions: (anchor = '') => page((language() === 'ro' ? questions : t(questions)) + anchor, { ro: 'sk' }),
  /** An article for Slovaks alone. */
  firstQuestions: () => `${settings.webBaseUrl}/sk/blog/11-najcastejsich-otazok`,
  passwordReset: () => page('password-reset'),
  /** The invited person reads their own language. */
  invitation: (code: string, to: Language) => `${settings.webBaseUrl}/${to}/invite/1/${code}?source=app`,
  demo: (person: string) => page(person),
}
