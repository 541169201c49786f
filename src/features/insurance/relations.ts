import type { TextKey } from '../../core/texts'

/** The relations in the order of the list. "by-law" is what the server returns for an empty list. */
export const relationType = {
  wife: 'insurance_authorized_persons_beneficiary_wife',
  husband: 'insurance_authorized_persons_beneficiary_husband',
  children: 'insurance_authorized_persons_beneficiary_children',
  mother: 'insurance_authorized_persons_beneficiary_mother',
  father: 'insurance_authorized_persons_beneficiary_father',
  other: 'insurance_authorized_persons_beneficiary_other',
  'by-law': 'insurance_authorized_persons_beneficiary_by_law',
} as const satisfies Record<string, TextKey>
export type Relation = keyof typeof relationType

/** The relations that can still be chosen. Only "other" can be chosen several times, and "by-law" never. */
export const freeRelations = (taken: Relation[]) =>
  (Object.keys(relationType) as Relation[]).filter(
    (relation) => relation === 'other' || (relation !== 'by-law' && !taken.includes(relation)),
  )
