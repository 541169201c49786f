// The coach's forms have their own messages for these rules.
import { readAmount } from '../../core/formats'
import { isFilled, rule } from '../../ui/form/rules'

export const required = rule(isFilled, 'Toto pole je povinné.')
export const notZero = rule(Boolean, 'Hodnota musí byť väčšia ako nula.')
/** Any amount, also 0 or a negative one. */
export const isAmount = rule(
  (value) => !isFilled(value) || readAmount(value as string) !== undefined,
  'Hodnota poľa musí byť číslo.',
)
