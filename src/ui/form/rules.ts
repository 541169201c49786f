// The rules for forms. Except `required`, `sameAs` and some of `customValidators`, they accept an empty value.
import { formatThousands, readAmount } from '../../core/formats'
import { t, type TextKey } from '../../core/texts'

type Test = (value: unknown) => boolean
/** A test of a value, with the message for the user if the value fails. */
export type Rule = Test & { message: () => string }

export const rule = (test: Test, message: TextKey | (() => string)): Rule =>
  Object.assign((value: unknown) => test(value), { message: typeof message === 'string' ? () => t(message) : message })

/** An emptied amount has the value NaN, which counts as missing. */
export const isFilled: Test = (value) => {
  if (typeof value === 'string') return value.trim() !== ''
  if (Array.isArray(value)) return value.length > 0
  return value != null && !Number.isNaN(value.valueOf())
}
/** Ignores spaces at the end, because phone keyboards add one after a word. */
const matches =
  (pattern: RegExp): Test =>
  (value) =>
    !isFilled(value) || pattern.test(String(value).trim())

/** Creates a rule with a limit. The message shows the limit in place of {0}. */
export const withTranslatedMessage = (message: TextKey, factory: (limit: number) => Test, limit: number) =>
  rule(
    factory(limit),
    () => t(message, [formatThousands(limit).replace(/ (?=\d)/g, '\u00A0')]), // a number stays on one line
  )
const limited = (message: TextKey, test: (value: unknown, limit: number) => boolean) => (limit: number) =>
  withTranslatedMessage(message, () => (value) => value == null || value === '' || test(value, limit), limit)

export const required = rule(isFilled, 'Povinná hodnota.')
export const requiredIf = (condition: unknown): Record<string, Rule> => (condition ? { required } : {})
/** For an amount whose input shows 0 as an empty box. */
export const requiredAmount = rule(Boolean, 'Povinná hodnota.')
export const sameAs = (other: unknown, message: TextKey = 'Táto hodnota nevyhovuje.') =>
  rule((value) => value === other, message)
export const email = rule(matches(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/), 'Zadaný email nie je v správnom tvare')
export const numeric = rule(matches(/^\d*(\.\d+)?$/), 'Value must be numeric')
/** Accepts every amount above 0. */
export const amount = rule(
  (value) => !isFilled(value) || Number(readAmount(value as string)) > 0,
  'Zadajte sumu väčšiu ako nula, napríklad 1 000,50.',
)
export const alphaNum = rule(matches(/^[a-z\d]*$/i), 'The value must be alpha-numeric')
export const minLength = limited(
  'This field should be at least {0} characters long',
  (value, least) => String(value).length >= least,
)
export const maxLength = limited('The maximum length allowed is {0}', (value, most) => String(value).length <= most)
/** Also reads typed amounts, such as "1 000,50". */
const numberOf = (value: unknown) => (typeof value === 'string' ? readAmount(value) : undefined) ?? Number(value)
export const minValue = limited('The minimum value allowed is {0}', (value, least) => numberOf(value) >= least)
export const maxValue = limited('The maximum value allowed is {0}', (value, most) => numberOf(value) <= most)

const holds =
  (pattern: RegExp): Test =>
  (value) =>
    pattern.test(String(value ?? ''))
export const customValidators = {
  hasLowercaseLetter: holds(/[a-z]/),
  hasUppercaseLetter: holds(/[A-Z]/),
  hasSpecialCharOrNumber: holds(/[^A-Za-z]/),
  /** For answers whose value is their index: accepts only the second one. */
  checkRadio: matches(/1/),
  greaterThanFive: ((value) => Number(value) > 5) as Test,
  giftCodeFormat: holds(/^[A-Za-z\d]{4}(-[A-Za-z\d]{4}){2}$/),
}

/** The rules for a new password. `APasswordRules` shows which of them are fulfilled. */
export const passwordRules = {
  hasLowercaseLetter: rule(customValidators.hasLowercaseLetter, 'Heslo musí obsahovať 1 malé písmeno.'),
  hasUppercaseLetter: rule(customValidators.hasUppercaseLetter, 'Heslo musí obsahovať 1 veľké písmeno.'),
  hasSpecialCharOrNumber: rule(
    customValidators.hasSpecialCharOrNumber,
    'Heslo musí obsahovať aspoň 1 číslicu alebo špeciálny znak.',
  ),
  minLength: minLength(8),
}
