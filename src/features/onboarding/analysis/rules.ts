// The rules for the questions of the pension product, like `rules.ts` of the questionnaire.
import { customValidators, maxValue, minValue, required, sameAs, withTranslatedMessage } from '../../../ui/form/rules'

const olderThanFive = withTranslatedMessage(
  'The minimum value allowed is {0}',
  () => customValidators.greaterThanFive,
  6,
)

export const peppClientProfileValidations = (age: number, country: string) => ({
  user_age: country === 'PL' ? { required, minValue: minValue(18) } : { maxValue: olderThanFive },
  gender: { required },
  pension_entitled: country === 'PL' && age >= 55 ? { required, validate: sameAs(0) } : {},
  education: { required },
  country_of_residence_iso: { required },
})

/** Some countries don't have the last option. */
export const pensionPayoutValidations = (options: number) => ({
  pension_payout: { required, maxValue: maxValue(options - 1) },
})

export const oipeIkeValidations = (oipeAlready?: number | null) => ({
  oipe_already: { required },
  oipe_transfer: oipeAlready === 1 ? { required, sameAs: sameAs(1) } : {},
  ike_transfer: { required },
})
