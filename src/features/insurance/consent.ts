import { rule } from '../../ui/form/rules'

/** For a box without which it doesn't go on. */
export const isGiven = rule((value) => value === true, 'insurance_is_required')
