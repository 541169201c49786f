import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { withdrawalApi } from './api'

/** A withdrawal needs a valid identity document. */
export const useIdentityStatus = () =>
  useCachedQuery(() => ({
    queryKey: ['withdrawalIdentityStatus'],
    async queryFn() {
      const status = await withdrawalApi.getIdentityStatus()
      ensure(status)
      return status
    },
  }))

export const useBankAccounts = (enabled: boolean) =>
  useCachedQuery(() => ({
    queryKey: ['withdrawalBankAccounts'],
    async queryFn() {
      const bankAccounts = await withdrawalApi.getBankAccounts()
      ensure(Array.isArray(bankAccounts)) // otherwise it looks like there are none
      return bankAccounts
    },
    enabled,
  }))
