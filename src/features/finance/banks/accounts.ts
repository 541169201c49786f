import { isAxiosError } from 'axios'
import { presentToast } from '../../../ui/notes/toast'
import type { PfmProduct } from './records'
import { usePfmAccountsStore } from './store'

async function hasAny(matches: (account: PfmProduct) => boolean) {
  const accounts = usePfmAccountsStore()
  try {
    await accounts.refresh()
  } catch (failure) {
    const isBroken = !isAxiosError(failure) // the service has answered, but not with a list
    if (isBroken) void presentToast('Nepodarilo sa načítať bankové účty. Opakujte neskôr prosím.', 'danger')
    throw failure
  }
  return accounts.allAccounts.some(matches)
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
