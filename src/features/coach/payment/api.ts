import { ensure, path } from '../../../core/http'
import { pfm } from '../server'
import { readPayment, type SentPayment } from '../transactions'

interface Changed {
  data: SentPayment
}
/** For a bank's payment, only `catId` and `computable` can change. */
interface TransactionChange {
  name?: string
  amount?: number
  catId: number | null
  computable: boolean
  bookingDate?: string
  /** Only if the payment moves to another wallet. */
  accId?: number
}
interface SplitPart {
  /** Null for a new part. */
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
    const response = await pfm.put<Changed>(path`/api/v1/pfm/transactions/${id}`, change)
    ensure(response?.data?.acc)
    return readPayment(response.data)
  },
  /** Works only for payments of wallets. */
  deleteTransaction: (accId: number, id: number) => pfm.delete(path`/api/v1/cash/accounts/${accId}/transactions/${id}`),
}

/** `id`: the payment that is split. */
export const transactionSplitApi = {
  getSplitData: async (id: number) =>
    readPayment((await pfm.get<Changed>(path`/api/v1/pfm/transactions/${id}/split`)).data),
  /** `children` replaces all existing parts. */
  cutTransaction: (id: number, children: SplitPart[]) =>
    pfm.put(path`/api/v1/pfm/transactions/${id}/split`, { children }),
  deleteSplit: (id: number) => pfm.delete(path`/api/v1/pfm/transactions/${id}/split`),
}
