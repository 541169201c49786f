import type { Guard } from '../../../core/screen'

/** `QuickEntry` creates the new payment. After a reload there is none. */
export const NewPaymentGuard: Guard = async () => {
  const { useCashStore } = await import('./store')
  return Boolean(useCashStore().newTransaction) || { name: 'PfmDashboard' }
}
