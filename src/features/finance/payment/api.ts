import { ensure, path } from '../../../core/http'
import { pfm } from '../service'
import type { PfmTransaction } from '../transactions'

interface Changed {
  data: PfmTransaction
}
/** Of a bank's payment only category and `computable` may change. */
interface TransactionChange {
  name?: string
  amount?: number
  catId: number | null
  computable: boolean
  bookingDate?: string
  /** Only when the payment moves to another wallet. */
  accId?: number
}
interface SplitPart {
  /** Null: a new part. */
  id: number | null
  name: string
  amount: number
  currency: string
  postedDate: string
  postedDateStr: string
  catId: number | null
  computable: boolean
}

export const transactionDetailApi = {
  updateTransaction: async (id: number, change: TransactionChange) => {
    const reply = await pfm.put<Changed>(path`/api/v1/pfm/transactions/${id}`, change)
    ensure(reply?.data?.acc)
    return reply
  },
  /** Only wallets let go of a payment. */
  deleteTransaction: (accId: number, id: number) => pfm.delete(path`/api/v1/cash/accounts/${accId}/transactions/${id}`),
}

/** `id`: the divided payment. */
export const transactionSplitApi = {
  getSplitData: (id: number) => pfm.get<Changed>(path`/api/v1/pfm/transactions/${id}/split`),
  /** The list replaces all parts. */
  cutTransaction: (id: number, children: SplitPart[]) =>
    pfm.put(path`/api/v1/pfm/transactions/${id}/split`, { children }),
  deleteSplit: (id: number) => pfm.delete(path`/api/v1/pfm/transactions/${id}/split`),
}
