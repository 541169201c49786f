import { ensure } from '../../../core/http'
import { presentToast } from '../../../ui/notes/toast'
import { pfmProductsApi } from './api'
import type { PfmProduct } from './records'
import { usePfmAccountsStore } from './store'

async function hasAny(matches: (account: PfmProduct) => boolean) {
  const { response } = await pfmProductsApi.accounts()
  if (!response?.accounts) void presentToast('Nepodarilo sa načítať bankové účty. Opakujte neskôr prosím.', 'danger')
  ensure(response?.accounts) // nobody makes a second wallet because of a broken answer
  usePfmAccountsStore().setAccountsAndAmount({ amount: 0, ...response, accounts: response.accounts })
  return response.accounts.some(matches)
}
export const isCash = ({ product_type }: PfmProduct) => product_type === 'cash'

/** Bank accounts before wallets, each by balance. */
export const inOrder = (accounts: PfmProduct[]) =>
  [...accounts].sort((a, b) => Number(isCash(a)) - Number(isCash(b)) || b.balance - a.balance)

/** What kinds of accounts the client has; asked anew each time. */
export const Accounts = {
  hasCashAccounts: () => hasAny(isCash),
  hasBankAccounts: () => hasAny((account) => !isCash(account)),
}
