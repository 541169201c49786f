import type { ChosenCategory } from '../categories'
import type { PfmTransaction, TransactionEdits } from '../transactions'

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
