import type { Guard } from '../../../core/screen'

/** A new payment begins with its amount, in `QuickEntry`. After a reload there is none. */
export const NewPaymentGuard: Guard = async () => {
  const { useTransactionsStore } = await import('../transactions')
  return Boolean(useTransactionsStore().newTransaction) || { name: 'PfmDashboard' }
}
