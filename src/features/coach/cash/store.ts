import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { Draft } from '../send-once'

interface NewTransaction extends Draft {
  /** Negative for an expense, and 0 until the client enters it. */
  amount: number
  isExpense: boolean
  computable: boolean
  /** Absent until the client chooses. The defaults are today, no category, and the wallet with the highest balance. */
  postedDate?: string
  name?: string
  catId?: number
  accId?: number
}

export const useCashStore = defineStore('cash', {
  /** The payment that the client is entering. It is kept while a picker is open. */
  state: () => ({ newTransaction: null as NewTransaction | null }),
})

/** For the screens behind `NewPaymentGuard`. */
export const useNewEntry = () => useCashStore().newTransaction!

onSignOut(() => useCashStore().$reset())
