// The rules for forms. Except `required`, `sameAs` and some of `customValidators`, they accept an empty value.
import { formatThousands, readAmount } from '../../core/formats'
import { t, type TextKey } from '../../core/texts'

type Test = (value: unknown) => boolean
/** Returns whether a value is valid. `message` explains why not. */
export type Rule = Test & { message?: () => string }

/** The messages that inputs show for a failed rule, by the name of the rule in the form. */
export const customErrorMessages = {
  required: 'Povinná hodnota.',
  email: 'Zadaný email nie je v správnom tvare',
  hasLowercaseLetter: 'Heslo musí obsahovať 1 malé písmeno.',
  hasUppercaseLetter: 'Heslo musí obsahovať 1 veľké písmeno.',
  hasSpecialCharOrNumber: 'Heslo musí obsahovať aspoň 1 číslicu alebo špeciálny znak.',
  checkRadio:
    'Ľutujeme, Rezovazovazu dizuzodar nie je pre vás vhodný produkt, nakoľko nie ste ochotný akceptovať kolísanie ceny, či uniesť akúkoľvek stratu.',
  numeric: 'Value must be numeric',
  wrongGiftCodeFormat: 'Kód bol zadaný v zlom formáte.',
} satisfies Record<string, TextKey>

const errorTranslations = {
  minLength: 'This field should be at least {0} characters long',
  maxLength: 'The maximum length allowed is {0}',
  minValue: 'The minimum value allowed is {0}',
  maxValue: 'The maximum value allowed is {0}',
  hasLowercaseLetter: 'Musí obsahovať 1 malé písmeno.',
  hasUppercaseLetter: 'Musí obsahovať 1 veľké písmeno.',
  hasSpecialCharOrNumber: 'Musí obsahovať aspoň 1 číslicu alebo špeciálny znak.',
  insurance_max_height: 'insurance_health_questionnaire_max_height_error',
  insurance_max_weight: 'insurance_health_questionnaire_max_weight_error',
} satisfies Record<string, TextKey>

const saying = (test: Test, message: () => string): Rule => Object.assign((value: unknown) => test(value), { message })
/** A rule with its message. */
export const rule = (test: Test, message: TextKey) => saying(test, () => t(message))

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
const limitText = (name: keyof typeof errorTranslations, limit: number) => () =>
  t(errorTranslations[name], [formatThousands(limit).replace(/ (?=\d)/g, '\u00A0')]) // a number stays on one line
const limited =
  (name: keyof typeof errorTranslations, test: (value: unknown, limit: number) => boolean) => (limit: number) =>
    saying((value) => value == null || value === '' || test(value, limit), limitText(name, limit))

export const required = rule(isFilled, customErrorMessages.required)
export const requiredIf = (condition: unknown): Record<string, Rule> => (condition ? { required } : {})
export const sameAs =
  (other: unknown): Rule =>
  (value) =>
    value === other
export const email = rule(matches(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/), customErrorMessages.email)
export const numeric = rule(matches(/^\d*(\.\d+)?$/), customErrorMessages.numeric)
/** Accepts every text that `readAmount` can read. */
export const isAmount: Test = (value) => !isFilled(value) || readAmount(value as string) !== undefined
/** Accepts every amount above 0. */
export const amount = rule(
  (value) => !isFilled(value) || Number(readAmount(value as string)) > 0,
  'Zadajte sumu väčšiu ako nula, napríklad 1 000,50.',
)
export const alphaNum = rule(matches(/^[a-z\d]*$/i), 'The value must be alpha-numeric')
export const minLength = limited('minLength', (value, least) => String(value).length >= least)
export const maxLength = limited('maxLength', (value, most) => String(value).length <= most)
export const minValue = limited('minValue', (value, least) => Number(value) >= least)
export const maxValue = limited('maxValue', (value, most) => Number(value) <= most)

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
  hasLowercaseLetter: rule(customValidators.hasLowercaseLetter, customErrorMessages.hasLowercaseLetter),
  hasUppercaseLetter: rule(customValidators.hasUppercaseLetter, customErrorMessages.hasUppercaseLetter),
  hasSpecialCharOrNumber: rule(customValidators.hasSpecialCharOrNumber, customErrorMessages.hasSpecialCharOrNumber),
  minLength: minLength(8),
}

/** Gives a limit its own message: `withTranslatedMessage('insurance_max_height', maxValue, 220)`. */
export const withTranslatedMessage = (
  name: keyof typeof errorTranslations,
  factory: (limit: number) => Test,
  limit: number,
) => saying(factory(limit), limitText(name, limit))
