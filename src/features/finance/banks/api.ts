import { pfmBaseUrl, wHttp } from '../../../core/http'
import type { PfmProduct } from './records'

export const pfmProductsApi = {
  accounts: () =>
    wHttp.get_auth_data<{ response?: { accounts?: PfmProduct[] } }>('/api/v2/pfm/products', undefined, pfmBaseUrl),
}
