import type { ChosenCategory } from '../categories'
import type { Draft } from '../send-once'

/** A booked payment of a bank account or a wallet. */
export interface PfmTransaction {
  id: number
  name: string
  /** Negative for expenses. */
  amount: number
  currency: string
  currency_code?: string
  /** "2026-01-03" */
  postedDate: string
  /** True if it counts in the analysis. */
  computable: boolean
  acc: { id: number; alias: string }
  accId?: number
  /** Absent if the payment has no category. */
  cat?: ChosenCategory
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
export interface PendingTransaction extends Pick<
  PfmTransaction,
  'name' | 'amount' | 'currency' | 'currency_code' | 'cat'
> {
  clean_description: string
  made_on: string
}

/** Expenses have a negative amount. 0 counts as income. */
export interface NewTransaction extends Draft {
  amount: number
  computable: boolean
  /** Absent until the client chooses. The defaults are today, no category, and the wallet with the highest balance. */
  postedDate?: string
  name?: string
  catId?: number
  accId?: number
}

/** Unsaved changes. The keys are paths in the payment. */
export interface TransactionEdits {
  /** The id of the payment. */
  id?: number
  name?: string
  amount?: number
  computable?: boolean
  postedDate?: string
  accId?: number
  accName?: string
  currency?: string
  'cat.catId'?: number | null
  'cat.catKey'?: string | null
  'cat.parentCat.catId'?: number | null
  'cat.parentCat.catKey'?: string | null
  /** For the rule that is offered after a change of category. */
  ruleText?: string
  containsName?: boolean
  applyPast?: boolean
}

/** The filter for incomes or expenses. Empty for both. */
export type TransactionType = '' | '&transactionType=0' | '&transactionType=1'
