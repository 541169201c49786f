import { useMoneyAnswer } from '../money-answer'
import { usePfmAccountsStore } from './store'

/** For screens outside the finances, which only show what hangs on the accounts. */
export const useLinkedAccounts = () =>
  useMoneyAnswer(['tovrikAccounts'], async () => {
    const accounts = usePfmAccountsStore()
    await accounts.setAccounts()
    return accounts.allAccounts
  })
