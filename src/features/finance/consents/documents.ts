import { settings } from '../../../core/settings'
import { language } from '../../../core/texts'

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

/** What the client agrees to, in their language; who has none of their own reads English. */
export function coachDocuments() {
  const spoken = language()
  const written = spoken in service ? (spoken as keyof typeof service) : 'en'
  const address = (file: string) => `${settings.webBaseUrl}/themes/kelvo/assets/_static_docs/${written}/${file}`
  const dataPrivacy = written === 'cs' ? `${privacy.cs}?1692830431` : privacy[written]
  return {
    serviceAgreementPath: address(service[written]),
    privacyPolicyPath: address(privacy[written]),
    dataPrivacyPolicyPath: address(dataPrivacy),
  }
}
