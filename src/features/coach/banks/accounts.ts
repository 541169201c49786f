import { isAxiosError } from 'axios'
import { presentToast } from '../../../ui/notes/toast'
import type { PfmProduct } from './records'
import { usePfmAccountsStore } from './store'

async function hasAny(matches: (account: PfmProduct) => boolean) {
  const accounts = usePfmAccountsStore()
  try {
    await accounts.refresh()
  } catch (failure) {
    const isBroken = !isAxiosError(failure) // the server sent something that is not a list
    if (isBroken) void presentToast('Nepodarilo sa načítať bankové účty. Opakujte neskôr prosím.', 'danger')
    throw failure
  }
  return accounts.allAccounts.some(matches)
}
export const isCash = ({ product_type }: PfmProduct) => product_type === 'cash'

/** Bank accounts first, then wallets. Each group is sorted by balance. */
export const inOrder = (accounts: PfmProduct[]) =>
  [...accounts].sort((a, b) => Number(isCash(a)) - Number(isCash(b)) || b.balance - a.balance)

/** Which kinds of accounts the client has. Each call loads the accounts again. */
export const Accounts = {
  hasCashAccounts: () => hasAny(isCash),
  /** @deprecated Nothing uses it. The firm wants to keep it. */
  hasBankAccounts: () => hasAny((account) => !isCash(account)),
}
