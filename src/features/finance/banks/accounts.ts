import { t } from '../../../core/texts'
import { presentToast } from '../../../ui/toast'
import { pfmProductsApi } from './api'
import type { PfmProduct } from './records'

async function some(matches: (account: PfmProduct) => boolean) {
  const { response } = (await pfmProductsApi.accounts()).data
  if (!response) return false
  if (response.accounts) return response.accounts.some(matches)
  void presentToast(t('Nepodarilo sa načítať bankové účty. Opakujte neskôr prosím.'), 'danger')
  return false
}

/** What kinds of accounts the client has; asked anew each time. */
export const Accounts = {
  hasCashAccounts: () => some(({ product_type }) => product_type === 'cash'),
  hasBankAccounts: () => some(({ product_type }) => product_type !== 'cash'),
}
