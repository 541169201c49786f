import type { ChosenCategory } from '../categories'

/** A booked payment of a bank account or a wallet. */
export interface PfmTransaction {
  id: number
  /** Can be empty. */
  name: string
  /** Negative for expenses. */
  amount: number
  currency: string
  /** "2026-01-03" */
  postedDate: string
  /** True if it counts in the analysis. */
  computable: boolean
  acc: { id: number; alias: string }
  accId?: number
  /** Absent if the payment has no category. */
  cat?: ChosenCategory | null
  /** True if the payment is split. Lists show its parts instead. */
  split: boolean
  /** For a part: the id of the split payment. */
  parentId?: number | null
  /** The parts of a split payment. The first part gets the amount that remains. */
  children?: TransactionPart[]
}

export interface TransactionPart extends Pick<
  PfmTransaction,
  'name' | 'amount' | 'currency' | 'postedDate' | 'computable' | 'cat'
> {
  /** Absent for a part that is not saved yet. */
  id?: number
}

/** A payment that the bank will book soon. */
export interface PendingTransaction extends Pick<PfmTransaction, 'name' | 'amount' | 'currency' | 'cat'> {
  clean_description: string
  /** "2026-01-08" */
  made_on: string
}

/** How the server sends the name and the currency of a payment. */
interface SentNames {
  name?: string | null
  /** The same as `currency`. Often only one of them is there. */
  currency_code?: string | null
  currency?: string | null
}
type Sent<Payment> = Omit<Payment, keyof SentNames> & SentNames
export type SentPart = Sent<TransactionPart>
export type SentPending = Sent<PendingTransaction>
export type SentPayment = Omit<Sent<PfmTransaction>, 'children'> & { children?: SentPart[] }

/** The fields that the client can change in `PaymentForm.vue`. */
export type PaymentFields = Partial<Pick<PfmTransaction, 'name' | 'amount' | 'computable' | 'postedDate'>>

/** The filter for incomes or expenses. Empty for both. */
export type TransactionType = '' | '&transactionType=0' | '&transactionType=1'
