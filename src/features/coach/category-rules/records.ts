import type { ChosenCategory } from '../categories'

/** Puts payments with a matching name into a category. Each client can have up to 100 rules. */
export interface CategoryRule {
  id: number
  /** The text to find in the name of a payment. Can be empty. */
  name: string
  /** True: the name must contain the text. False: it must be the same. */
  contains: boolean
  /** Absent if the category was deleted. */
  cat?: { id: number; name: string; parent_cat_id: number } | null
}

/** A rule in the format of the server. */
export type SentRule = Omit<CategoryRule, 'name' | 'contains'> & { name?: string | null; contains: boolean | 0 | 1 }

/** Unsaved changes of a rule. */
export interface RuleDraft {
  name?: string
  contains?: boolean
  apply_past?: boolean
  cat?: ChosenCategory
}
