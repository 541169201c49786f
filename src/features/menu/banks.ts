import { settings } from '../../core/settings'
import { language } from '../../core/texts'
import type { ClientInfo } from '../../session/records'

const companyName = settings.postalAddress.split('\n')[0]!

export type Bank = (typeof banks)[number]

const banks = settings.collectionAccounts.split('\n').map((line) => {
  const [currency, bankName, iban, swift] = line.split(', ') as ['EUR' | 'CZK' | 'HUF' | 'PLN', string, string, string]
  return { currency, name: companyName, bankName, iban, swift }
})

/** The firm's bank accounts: the one in Croatia for Croatian clients, the others for all other clients. */
export function filteredBanks(isSignedIn: boolean, client: Partial<ClientInfo>) {
  const isCroatian = isSignedIn ? client.tax_country_iso === 'HR' : language() === 'hr'
  return banks.filter(({ iban }) => !iban.startsWith(isCroatian ? 'SK' : 'HR'))
}
