import { bankLinkApi } from '../api'
import { _handleProviders } from './providers'

/** All banks that can be linked. */
export const banksQuery = {
  queryKey: ['banks'],
  queryFn: async () => _handleProviders((await bankLinkApi.providersSalt()).data),
  changesRarely: true,
}
