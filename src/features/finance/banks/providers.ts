import { settings } from '../../../core/settings'
import type { BankProvider, Provider } from './records'

/** Banks as one asks for a link to them. */
export const _handleProviders = (providers: Provider[] = []) =>
  providers.map(({ code, name, country_code, ext_salt_provider_id }): BankProvider => ({
    saltProviderCode: code,
    name,
    countryCode: country_code,
    saltProviderId: ext_salt_provider_id,
    countryToShow: country_code,
    returnTo: settings.pfmReturnToUrl,
  }))
