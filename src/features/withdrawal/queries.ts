import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { withdrawalApi } from './api'

// Both are asked for at every visit: a new document or bank account may have been registered.

/** A withdrawal needs a valid identity document. */
export const useIdentityStatus = () =>
  useCachedQuery(() => ({
    queryKey: ['withdrawalIdentityStatus'],
    async queryFn() {
      const status = await withdrawalApi.getIdentityStatus()
      ensure(typeof status?.has_withdrawal_allowed === 'boolean')
      return status
    },
    staleTime: 0,
  }))

export const useBankAccounts = (enabled: boolean) =>
  useCachedQuery(() => ({
    queryKey: ['withdrawalBankAccounts'],
    async queryFn() {
      const bankAccounts = await withdrawalApi.getBankAccounts()
      ensure(Array.isArray(bankAccounts)) // else there would seem to be none
      return bankAccounts
    },
    enabled,
    staleTime: 0,
  }))
