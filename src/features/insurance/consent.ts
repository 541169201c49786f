import { rule } from '../../ui/form/rules'

/** The rule for a required checkbox. */
export const isGiven = rule((value) => value === true, 'insurance_is_required')
