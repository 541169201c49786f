import type { TextKey } from '../../core/texts'

/** Who the client names, in the order in which they are offered. "by-law" is what the service makes of an empty list. */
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

/** Only somebody with a name of their own can stand in the list twice; "by-law" can't be chosen. */
export const freeRelations = (taken: Relation[]) =>
  (Object.keys(relationType) as Relation[]).filter(
    (relation) => relation === 'other' || (relation !== 'by-law' && !taken.includes(relation)),
  )
