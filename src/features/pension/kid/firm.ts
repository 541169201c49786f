import { settings } from '../../../core/settings'

const [company, ...address] = settings.postalAddress.split('\n')

/** Who offers the pension product, as its documents name them. */
export const firm = {
  name: 'Kelvo',
  /** With its legal form. */
  company: company!,
  address,
  email: settings.clientServiceEmail,
  companyNumber: settings.companyNumber,
  peppNumber: settings.peppNumber,
  /** The European list of all providers. */
  register: settings.peppRegisterUrl,
  /** A page of the firm in one language, whatever the app speaks. */
  page: (path: string) => `${settings.webBaseUrl}/${path}`,
}
