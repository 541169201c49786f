import { ensure } from '../../../core/http'
import { transactionsApi } from './api'
import { useTransactionsStore } from './store'

/** The payment that an address names: as it is listed, else as the service has it. */
export async function findPayment(id: number | string) {
  const found = useTransactionsStore().getTransaction(id) ?? (await transactionsApi.getTransaction(id)).data[0]
  ensure(found)
  return found
}
