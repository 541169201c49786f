import { settings } from '../../../core/settings'

const [company, ...address] = settings.postalAddress.split('\n')

/** The firm's data in the documents. */
export const firm = {
  name: 'Kelvo',
  /** The name with the legal form. */
  company: company!,
  address,
  email: settings.clientServiceEmail,
  companyNumber: settings.companyNumber,
  peppNumber: settings.peppNumber,
  /** The European register of all providers. */
  register: settings.peppRegisterUrl,
  /** The address of a page on the firm's web site. It doesn't depend on the app's language. */
  page: (path: string) => `${settings.webBaseUrl}/${path}`,
}
