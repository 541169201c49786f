import { language } from '../core/texts'
import type { ClientInfo } from './records'

/** What exists in zloty is offered in Polish, and in English to those who live or pay taxes in Poland. */
export const readsOfPoland = ({ country_iso, tax_country_iso }: Partial<ClientInfo>) =>
  language() === 'pl' || (language() === 'en' && [country_iso, tax_country_iso].includes('PL'))

/** Whoever pays taxes there; as long as nobody knows where, whoever lives there. */
export const isFromPoland = ({ country_iso, tax_country_iso }: Partial<ClientInfo>) =>
  (tax_country_iso || country_iso) === 'PL'
