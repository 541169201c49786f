import { t, type TextKey, tServer } from '../../core/texts'
import { field, type Status } from './field'
import { type ServerErrors, serverTexts } from './messages'

/** Where a round input finds its field in the validation of the whole form. */
export interface RoundField {
  /** The field's name, in the form and for the back end. */
  name: string
  /** The group of the validation that holds the fields. */
  form?: string
  v$?: Record<string, any>
  vBe?: ServerErrors
}

const messages: Record<string, TextKey> = {
  required: 'Toto pole je povinné.',
  email: 'Zadaný email nie je v správnom tvare.',
  numeric: 'Hodnota poľa musí byť číslo.',
  minLength: 'Toto pole obsahuje príliš málo znakov.',
  maxLength: 'Toto pole obsahuje príliš veľa znakov.',
  maxValue: 'Príliš vysoká hodnota',
  sameAsPassword: 'Heslá sa nezhodujú.',
  agreed: 'Pre pokračovanie je potrebný súhlas s podmienkami.',
}

export function roundState({ v$, form = 'form', name, vBe }: RoundField) {
  const status = v$ && field(v$[form][name] as Status)
  const refused = serverTexts(vBe, name)
  const errors = status?.$error ? status.$errors : []
  return {
    notes: [
      ...errors.map(({ $validator, $message }) => (messages[$validator] ? t(messages[$validator]) : tServer($message))),
      ...refused,
    ],
    invalid: errors.length + refused.length > 0,
    passed: Boolean(status?.$dirty && !status.$invalid),
  }
}
