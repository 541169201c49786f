import { type Language, languages } from './languages'
import { settings } from './settings'
import { language, t, type TextKey } from './texts'

const page = (path: string, code: Language = language()) => `${settings.webBaseUrl}/${code}/${path}`
/** The app's language, or Slovak if the web site lacks some pages in it. */
export const siteLanguage = () => (languages[language()].site ? language() : 'sk')

const questions = 'o-nas/caste-otazky-faq' // the path in Slovak

/** Pages and documents of the firm's web site, in the app's language. */
export const addresses = {
  /** A page whose path is a text of the catalogs. */
  site: (path: TextKey) => page(t(path)),
  terms: () => page('terms-of-use.pdf'),
  privacy: (code?: Language) => page('privacy-policy.pdf', code),
  preTrade: () => page('pre-contractual-information.pdf', siteLanguage()),
  /** Frequent questions. The anchor "#info-1" opens the answer that explains where to find the account number. */
  questions: (anchor = '') => page((siteLanguage() === 'sk' ? questions : t(questions)) + anchor, siteLanguage()),
  /** An article that exists only in Slovak. */
  firstQuestions: () => `${settings.webBaseUrl}/sk/blog/11-najcastejsich-otazok`,
  passwordReset: () => page('password-reset'),
  /** `to`: the language of the invited person. */
  invitation: (code: string, to: Language) => `${settings.webBaseUrl}/${to}/invite/1/${code}?source=app`,
  demo: (person: string) => page(person),
}
