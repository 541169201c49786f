import type { ChosenCategory } from '../categories'
import type { Draft } from '../send-once'

/** A booked payment of a bank account or a wallet. */
export interface PfmTransaction {
  id: number
  name: string
  /** Below 0 it is an expense. */
  amount: number
  currency: string
  currency_code?: string
  /** "2026-01-03" */
  postedDate: string
  /** Counts in the analyses. */
  computable: boolean
  acc: { id: number; alias: string }
  accId?: number
  /** Absent: no category. */
  cat?: ChosenCategory
  /** Divided; the lists show its parts instead. */
  split: boolean
  /** Of a part: the divided payment. */
  parentId?: number | null
  /** The parts, the remainder first; only the divided payment itself has them. */
  children?: TransactionPart[]
}

export interface TransactionPart extends Pick<
  PfmTransaction,
  'name' | 'amount' | 'currency' | 'postedDate' | 'computable' | 'cat'
> {
  /** Absent: not saved yet. */
  id?: number
}

/** What the bank will book soon. */
export interface PendingTransaction extends Pick<
  PfmTransaction,
  'name' | 'amount' | 'currency' | 'currency_code' | 'cat'
> {
  clean_description: string
  made_on: string
}

/** Below 0 it is an expense; 0 counts as an income. */
export interface NewTransaction extends Draft {
  amount: number
  computable: boolean
  /** Absent until one is chosen: today, no category, the fullest wallet. */
  postedDate?: string
  name?: string
  catId?: number
  accId?: number
}

/** Unsaved changes by the place where they belong in the payment. */
export interface TransactionEdits {
  /** Whose they are. */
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
  /** Of the rule that is offered after a change of category. */
  ruleText?: string
  containsName?: boolean
  applyPast?: boolean
}

/** Which side a list shows, as the service is asked for it; empty for both. */
export type TransactionType = '' | '&transactionType=0' | '&transactionType=1'
