import type { Guard } from '../../../core/screen'

/** `QuickEntry` creates the new payment. After a reload there is none. */
export const NewPaymentGuard: Guard = async () => {
  const { useTransactionsStore } = await import('../transactions')
  return Boolean(useTransactionsStore().newTransaction) || { name: 'PfmDashboard' }
}
