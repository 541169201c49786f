import { settings } from '../../../core/settings'
import type { Language } from '../../../core/languages'
import { language, t } from '../../../core/texts'
import type { LinkedParts } from '../../../ui/LinkedText'

const privacy = {
  sk: 'zasady-ochrany-osobnych-udajov.pdf?1692830432',
  en: 'privacy-policy.pdf',
  cs: 'zasady-ochrany-osobnich-udaju.pdf',
  pl: 'zasady-ochrony-danych-osobowych.pdf',
  hr: 'nacela-zastite-osobnih-podataka.pdf',
}
const service = {
  sk: 'osobitne-podmienky-poskytovania-sluzby-kouc.pdf',
  en: 'special-conditions-of-use-of-the-coach-service.pdf',
  cs: 'zvlastni-podminky-poskytovani-sluzby-kouc.pdf',
  pl: 'warunki-szczegolne-swiadczenia-uslugi-coach.pdf',
  hr: 'posebni-uvjeti-koristenja-usluge-savjetnik.pdf',
}
/** The language of the documents. Languages without documents use the English ones. */
const writtenFor: Record<Language, keyof typeof service> = {
  sk: 'sk',
  en: 'en',
  cs: 'cs',
  pl: 'pl',
  hu: 'en',
  hr: 'hr',
  ro: 'en',
}

/** The documents that belong to the consents. */
export function coachDocuments() {
  const written = writtenFor[language()]
  const address = (file: string) => `${settings.webBaseUrl}/themes/kelvo/assets/_static_docs/${written}/${file}`
  const dataPrivacy = written === 'cs' ? `${privacy.cs}?1692830431` : privacy[written]
  return {
    serviceAgreementPath: address(service[written]),
    privacyPolicyPath: address(privacy[written]),
    dataPrivacyPolicyPath: address(dataPrivacy),
  }
}

/** The text of the consent to advice, for `LinkedText`. */
export function adviceConsent() {
  const { serviceAgreementPath, privacyPolicyPath } = coachDocuments()
  return [
    t(
      'súhlasím, aby Kelvo poskytol moje údaje Sprostredkovateľovi za účelom poskytovania finančného sprostredkovania a oslovovania s ponukou produktov a služieb s cieľom zníženia mojich výdavkov a zvýšenia príjmu v súlade s',
    ),
    [t('Osobitnými podmienkami'), serviceAgreementPath],
    t('a'),
    [t('Zásadami spracovania údajov'), privacyPolicyPath],
    '.',
  ] satisfies LinkedParts
}
