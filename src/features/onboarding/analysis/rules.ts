// What the questions of the pension product ask for; written like the rules of the questionnaire's steps.
import { customValidators, minValue, required, sameAs } from '../../../ui/form/rules'

export const peppClientProfileValidations = (age: number, country: string) => ({
  user_age: country === 'PL' ? { required, minValue: minValue(18) } : { maxValue: customValidators.greaterThanFive },
  gender: { required },
  pension_entitled: country === 'PL' && age >= 55 ? { required, validate: sameAs(0) } : {},
  education: { required },
  country_of_residence_iso: { required },
})

export const pensionPayoutValidations = () => ({ pension_payout: { required } })

export const oipeIkeValidations = (oipeAlready?: number | null) => ({
  oipe_already: { required },
  oipe_transfer: oipeAlready === 1 ? { sameAs: sameAs(1) } : {},
  ike_transfer: { required },
})
