import { settings } from '../../../../core/settings'
import type { TextKey } from '../../../../core/texts'
import type { BankProvider, Provider } from '../records'

/** `country`: the code in the list of banks. */
export const countryOptions: { code: string; name: TextKey; country: string }[] = [
  { code: 'sk-SK', name: 'Slovakia', country: 'SK' },
  { code: 'pl-PL', name: 'Poland', country: 'PL' },
  { code: 'hr-HR', name: 'Croatia', country: 'HR' },
  { code: 'cs-CZ', name: 'Czech Republic', country: 'CZ' },
]
export const connectionTypeOptions: { code: string; name: TextKey }[] = [
  { code: '1', name: 'Vlastním tento účet' },
  { code: '2', name: 'Spoločný účet' },
  { code: '3', name: 'Účet právnickej osoby' },
]

/** Converts banks from the list to the format for a link request. */
export const _handleProviders = (providers: Provider[]) =>
  providers.map(({ code, name, country_code, ext_salt_provider_id }): BankProvider => ({
    saltProviderCode: code,
    name,
    countryCode: country_code,
    saltProviderId: ext_salt_provider_id,
    countryToShow: country_code,
    returnTo: settings.pfmReturnToUrl,
  }))
