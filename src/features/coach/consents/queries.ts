import { useCachedQuery } from '../../../core/query'
import { bankTransfersApi, consentsApi } from './api'

export const consentsQuery = { queryKey: ['pfmConsents'], queryFn: consentsApi.fetchConsents, isForForm: true }
export const useConsents = () => useCachedQuery(() => consentsQuery)

/** If transfers between the client's own bank accounts are counted. */
export const useBankTransfers = () =>
  useCachedQuery(() => ({
    queryKey: ['pfmBankTransfers'],
    queryFn: bankTransfersApi.areInternalTransfersPending,
    isForForm: true,
  }))
