import { languages } from './languages'
import { settings } from './settings'
import { type Language, language, t, type TextKey } from './texts'

const page = (path: string, code: Language = language()) => `${settings.webBaseUrl}/${code}/${path}`
/** For a page that the site does not have in every language. */
export const siteLanguage = () => (languages[language()].site ? language() : 'sk')

const questions = 'o-nas/caste-otazky-faq' // as Slovaks have it

/** Pages and documents of the firm's web site, in the app's language. */
export const addresses = {
  /** A page whose path stands in the catalogs. */
  site: (path: TextKey) => page(t(path)),
  terms: () => page('terms-of-use.pdf'),
  privacy: (code?: Language) => page('privacy-policy.pdf', code),
  preTrade: () => page('pre-contractual-information.pdf', siteLanguage()),
  /** Frequent questions. `anchor`: "#info-1" tells where one's account number stands. */
  questions: (anchor = '') => page((siteLanguage() === 'sk' ? questions : t(questions)) + anchor, siteLanguage()),
  /** An article for Slovaks alone. */
  firstQuestions: () => `${settings.webBaseUrl}/sk/blog/11-najcastejsich-otazok`,
  passwordReset: () => page('password-reset'),
  /** The invited person reads their own language. */
  invitation: (code: string, to: Language) => `${settings.webBaseUrl}/${to}/invite/1/${code}?source=app`,
  demo: (person: string) => page(person),
}
