import { dayjs } from '../../../core/dates'
import { CURRENCY_OPTIONS } from '../../../core/formats'
import {
  asks,
  currencyOptionOf,
  mapExperienceAnswers,
  mapFinancialAnswers,
  optionOf,
  type Product,
  type QuestionnaireSectionData,
} from '../../questionnaire'
import type { OnboardingInfo } from '../records'

/** Undefined until the client has entered the birth date. */
export const knownAge = ({ client }: Partial<OnboardingInfo>) =>
  client?.birth_date ? dayjs().diff(client.birth_date, 'year') : undefined

/** The stored answers for the steps. Answers for another product are not used. */
export function storedAnswers(onboarding: Partial<OnboardingInfo>, product: Product): QuestionnaireSectionData {
  const age = knownAge(onboarding)
  const { analytic_questionnaire: json, years_planned } = onboarding
  if (!json || (onboarding.investment_reason ?? json.investment_reason) !== product)
    return age === undefined ? {} : { age: { age }, peppClientProfile: { user_age: age } }

  const user_age = age ?? onboarding.user_age
  const pensionAge = Number(json.investment_horizon_pension)
  const missing = asks(product, 'typeOfInvestment') ? 2 : undefined // the last option
  const income = mapFinancialAnswers({ json })
  return {
    age: { age: user_age ?? (pensionAge - Number(years_planned) || undefined) },
    investmentHorizon: {
      rangeSelectedValue: product === 'pension' ? pensionAge : years_planned,
      currency: currencyOptionOf(onboarding) ?? CURRENCY_OPTIONS[0],
    },
    targetSavings: {
      targetSavings: onboarding.target_amount ?? undefined,
      target_amount_notset_consent: Boolean(json.target_amount_notset_consent),
    },
    investmentFrequency: {
      initialInvestment: onboarding.onetime_amount ?? undefined,
      monthlyContribution: onboarding.monthly_amount ?? undefined,
      peppYearsPlanned: json.years_planned,
    },
    income: {
      ...income,
      investmentSize: income.investmentSize ?? missing,
      lengthOfInvestment: income.lengthOfInvestment ?? missing,
      monthly_amount_increasing: optionOf('monthly_amount_increasing', json.monthly_amount_increasing),
      average_net_income_secret: json.average_net_income_secret,
    },
    riskAttitude: {
      typeOfInvestment: optionOf('expected_annual_yield', json.expected_annual_yield) ?? missing,
      decreaseInInvestmentValue: optionOf('unexpected_decline_reaction', json.unexpected_decline_reaction) ?? missing,
      intelligentWalletCrisis: optionOf(
        'intelligent_wallet_unexpected_decline_reaction',
        json.intelligent_wallet_unexpected_decline_reaction,
      ),
      smart_deposit_answer: json.smart_deposit_agreement,
    },
    knowledgeAndExperience: mapExperienceAnswers({ account: { type: product }, json }),
    esgData: { esg: Number(json.esg ?? 0), esgResponse: json.esg_unavailability_consent },
    peppClientProfile: {
      user_age,
      gender: json.gender,
      education: json.education ?? json.education_expected,
      country_of_residence_iso: json.country_of_residence_iso ?? undefined,
      pension_entitled: json.pension_entitled,
    },
    pensionPayout: { pension_payout: json.pension_payout },
    oipeIke: {
      oipe_already: json.oipe_already,
      oipe_transfer: json.oipe_transfer,
      ike_transfer: json.ike_transfer,
    },
  }
}
