import type { Router } from 'vue-router'
import type { PfmTransaction } from './records'

export const openPayment = (router: Router, { id }: PfmTransaction) =>
  router.push({ name: 'TransactionDetail', params: { id } })
