import { ensure } from '../../../core/http'
import { pfm } from '../service'

/** What the client allows with their payments. */
export interface ProfileConsents {
  /** The service as such. */
  account_consent: boolean
  /** Advice and offers. */
  advice_consent: boolean
  /** The terms of the company that links the banks. */
  salt_consent: boolean
}

const internalTransfers = '/api/v2/analysis/computable-internal-transfers'

export const consentsApi = {
  async fetchConsents() {
    const consents = await pfm.get<ProfileConsents>('/api/v1/profile/consents')
    ensure('advice_consent' in consents)
    return consents
  },
  /** Consents that are left out stay as they are. */
  updateConsents: (consents: Partial<ProfileConsents>) => pfm.put('/api/v1/profile/consents', consents),
}

/** Whether transfers between the client's own bank accounts count as incomes and expenses. */
export const bankTransfersApi = {
  areInternalTransfersPending: () =>
    pfm.get<{ are_internal_transfers_pending: boolean; are_internal_transfers_computable: boolean }>(
      `${internalTransfers}/pending-status`,
    ),
  /** A refusal whose body has the key "already-set" means that nothing had to change. */
  changeInternalTransfers: (are_internal_transfers_computable: boolean) =>
    pfm.put<{ data?: { profile?: { are_internal_transfers_computable?: boolean } } }>(internalTransfers, {
      are_internal_transfers_computable,
    }),
}

export const pfmProfileApi = {
  /** Deletes everything that the service holds about the client. */
  requestDeactivation: () => pfm.delete('/api/v2/pfmuser/data'),
}
