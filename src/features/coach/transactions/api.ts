import { path } from '../../../core/http'
import { type DateRange, rangeQuery } from '../range'
import { pfm } from '../server'
import type { PendingTransaction, PfmTransaction } from './records'

interface Page {
  data: PfmTransaction[]
  totalPages: number
}

const transactions = '/api/v1/pfm/transactions'

export const transactionsApi = {
  /** `filter`: the joined results of `rangeQuery`, `accountQuery`, `categoryQuery` and the type. */
  getTransactions: (page: number, filter: string, perPage = 15) =>
    pfm.getPage<Page>(`${transactions}?page=${page}&perPage=${perPage}${filter}`),
  /** The first 15 payments whose name contains the text. */
  searchTransactions: (name: string, range: DateRange) =>
    pfm.getPage<Page>(`${transactions}?page=1&pageSize=15${rangeQuery(range)}` + path`&name=${name}`),
  getTransaction: (id: number | string) => pfm.getPage<Page>(path`/api/v1/pfm/transactions?id=${id}`),
  getPendingTransactions: () => pfm.getList<PendingTransaction>('/api/v2/pfm/pending-transactions'),
}
