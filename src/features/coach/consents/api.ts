import { ensure } from '../../../core/http'
import { pfm } from '../server'

/** The client's consents for the use of payment data. */
export interface ProfileConsents {
  /** Needed to use the coach. */
  account_consent: boolean
  /** For advice and offers. */
  advice_consent: boolean
  /** The terms of the company that connects the banks. */
  salt_consent: boolean
}

const internalTransfers = '/api/v2/analysis/computable-internal-transfers'

let lastChange: Promise<unknown> = Promise.resolve()

export const consentsApi = {
  /** Waits until a change is saved, because the screen that sent it may be closed by now. */
  async fetchConsents() {
    await lastChange
    const consents = await pfm.get<ProfileConsents>('/api/v1/profile/consents')
    ensure('advice_consent' in consents)
    return consents
  },
  /** Only the given consents change. */
  updateConsents(consents: Partial<ProfileConsents>) {
    const change = pfm.put('/api/v1/profile/consents', consents)
    lastChange = change.catch(() => undefined)
    return change
  },
}

/** Sets if transfers between the client's own bank accounts count as incomes and expenses. */
export const bankTransfersApi = {
  areInternalTransfersPending: () =>
    pfm.get<{ are_internal_transfers_pending: boolean; are_internal_transfers_computable: boolean }>(
      `${internalTransfers}/pending-status`,
    ),
  /** If nothing had to change, the server rejects the request, with the key "already-set" in the body. */
  changeInternalTransfers: (are_internal_transfers_computable: boolean) =>
    pfm.put<{ data?: { profile?: { are_internal_transfers_computable?: boolean } } }>(internalTransfers, {
      are_internal_transfers_computable,
    }),
}

export const pfmProfileApi = {
  /** Deletes all the client's data on the server. */
  requestDeactivation: () => pfm.delete('/api/v2/pfmuser/data'),
}
