import type { ChosenCategory } from '../categories'
import type { PaymentFields, PfmTransaction } from '../transactions'

/** Unsaved changes. The keys are paths in the payment. */
export interface TransactionEdits extends PaymentFields {
  /** The id of the payment. */
  id?: number
  accId?: number
  accName?: string
  currency?: string
  'cat.catId'?: number | null
  'cat.catKey'?: string | null
  'cat.parentCat.catId'?: number | null
  'cat.parentCat.catKey'?: string | null
}

/** The chosen category in the format for unsaved changes. */
export const categoryEdits = ({ catId, catKey, parentCat }: ChosenCategory): TransactionEdits => ({
  'cat.catId': catId,
  'cat.catKey': catKey,
  'cat.parentCat.catId': parentCat?.catId,
  'cat.parentCat.catKey': parentCat?.catKey,
})

/** Returns a payment, or a part of one, with the unsaved changes applied. */
export function withEdits<Payment extends Partial<PfmTransaction>>(
  payment: Payment,
  edits: TransactionEdits = {},
): Payment {
  const {
    'cat.catId': catId,
    'cat.catKey': catKey,
    'cat.parentCat.catId': groupId,
    'cat.parentCat.catKey': groupKey,
    ...fields
  } = edits
  const changed = { ...payment, ...fields }
  if (catId && catKey && groupId && groupKey)
    changed.cat = { catId, catKey, parentCat: { catId: groupId, catKey: groupKey } }
  return changed
}
