import { language } from '../core/texts'
import type { ClientInfo } from './records'

/** Products in zloty are offered in Polish, and in English to clients who live or pay taxes in Poland. */
export const isOfferedZloty = ({ country_iso, tax_country_iso }: Partial<ClientInfo>) =>
  language() === 'pl' || (language() === 'en' && [country_iso, tax_country_iso].includes('PL'))

/** True if the client pays taxes in Poland. If the tax country is unknown, the country of residence counts. */
export const isFromPoland = ({ country_iso, tax_country_iso }: Partial<ClientInfo>) =>
  (tax_country_iso || country_iso) === 'PL'
