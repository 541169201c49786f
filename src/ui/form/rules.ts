// The rules that forms are made of. Only `required` and `sameAs` mind an empty value; every other one lets it pass.
import { createRule } from '@regle/core'
import { email as emailRule, isFilled as hasValue, withMessage } from '@regle/rules'
import { formatThousands } from '../../core/formats'
import { t, type TextKey } from '../../core/texts'

type Test = (value: unknown) => boolean

/** The inputs' own words for a failed rule, by the key under which a form lists the rule. */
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

/** A rule with its message. */
export const rule = (validator: Test, message: TextKey) => createRule({ validator, message: () => t(message) })

/** An emptied amount box gives NaN. That is no value, though it fails every limit. */
export const isFilled: Test = (value) => hasValue(value, true, false) && !Number.isNaN(value)
const matches =
  (pattern: RegExp): Test =>
  (value) =>
    !isFilled(value) || pattern.test(String(value))
const limitText = (name: keyof typeof errorTranslations, limit: number) =>
  t(errorTranslations[name], [formatThousands(limit)])
const limited = (name: keyof typeof errorTranslations, test: (value: unknown, limit: number) => boolean) =>
  createRule({
    validator: (value: unknown, limit: number) => !hasValue(value) || test(value, limit),
    message: ({ $params: [limit] }) => limitText(name, limit),
  })

export const required = rule(isFilled, customErrorMessages.required)
export const requiredIf = (condition: unknown) => (condition ? { required } : {})
export const sameAs = createRule({
  validator: (value: unknown, other: unknown) => value === other,
  message: () => t('Táto hodnota nevyhovuje.'),
})
export const email = rule((value) => !isFilled(value) || emailRule.exec(String(value)), customErrorMessages.email)
export const numeric = rule(matches(/^\d*(\.\d+)?$/), customErrorMessages.numeric)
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
  /** For answers by their position: the second one is the right one. */
  checkRadio: matches(/1/),
  greaterThanFive: ((value) => Number(value) > 5) as Test,
  giftCodeFormat: holds(/^[A-Za-z\d]{4}(-[A-Za-z\d]{4}){2}$/),
}

/** Gives a limit words of its own: `withTranslatedMessage('insurance_max_height', maxValue, 220)`. */
export const withTranslatedMessage = (
  name: keyof typeof errorTranslations,
  factory: (limit: number) => ReturnType<typeof maxValue>,
  limit: number,
) => withMessage(factory(limit), () => limitText(name, limit))
