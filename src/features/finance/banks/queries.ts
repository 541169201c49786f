import { useMoneyQuery } from '../money-query'
import { usePfmAccountsStore } from './store'

/** For screens outside the finances, which only show what hangs on the accounts. */
export const useLinkedAccounts = () =>
  useMoneyQuery(['tovrikAccounts'], async () => {
    const accounts = usePfmAccountsStore()
    await accounts.setAccounts()
    return accounts.allAccounts
  })
