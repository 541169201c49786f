import {
  asks,
  codeOf,
  currencyOptionOf,
  investmentHorizonOptions,
  type InvestmentProfile,
  mapExperienceAnswers,
  mapFinancialAnswers,
  mapRiskAnswers,
  pensionUserAge,
  type Product,
  type QuestionnaireAnswers,
  type QuestionnaireSectionData,
  sentExperience,
  sentSources,
  traitsOf,
} from '../questionnaire'

const storedYears = ({ account }: InvestmentProfile) => account.onboarding?.years_planned ?? account.years_planned

/** For a pension: the client's age when the account was opened. For other products: 0. */
function firstAge(profile: InvestmentProfile) {
  if (profile.account.type !== 'pension') return 0
  // If the server has no age, it follows from the years and the start of the pension.
  const start = Number(profile.json.investment_horizon_pension) || investmentHorizonOptions.pension.rangeDefaultValue
  return pensionUserAge(profile) ?? start - storedYears(profile)
}
/** In years. For a pension: the age at which it starts. */
const storedHorizon = (profile: InvestmentProfile) => storedYears(profile) + firstAge(profile)

/** The stored answers, in the format of the questionnaire's steps. */
export const storedAnswers = (profile: InvestmentProfile): QuestionnaireSectionData => ({
  age: { age: firstAge(profile) },
  investmentHorizon: {
    rangeSelectedValue: storedHorizon(profile),
    currency: currencyOptionOf(profile),
    yearsSpent: profile.account.years_spent + firstAge(profile),
  },
  income: mapFinancialAnswers(profile),
  riskAttitude: mapRiskAnswers(profile),
  knowledgeAndExperience: mapExperienceAnswers(profile),
})

/** The answers in a change. The pension product has no horizon of its own. */
export type ChangedAnswers = Pick<
  QuestionnaireAnswers,
  'income' | 'riskAttitude' | 'knowledgeAndExperience' | 'esgData'
> &
  Partial<Pick<QuestionnaireAnswers, 'investmentHorizon'>>

/** The body of the request. Members without a value are not sent. */
export function profileRequest(
  account: { number: string; name: string },
  answers: ChangedAnswers,
  profile: InvestmentProfile,
) {
  const { type, onetime_amount, monthly_amount, target_amount } = profile.account
  const horizon = answers.investmentHorizon?.rangeSelectedValue ?? storedHorizon(profile)
  const json = answerRecord(type as Product, answers, horizon)
  const { income, knowledgeAndExperience } = answers
  return {
    onetime_amount: onetime_amount || undefined,
    monthly_amount: monthly_amount || undefined,
    years_planned: horizon - firstAge(profile),
    user_age: pensionUserAge(profile) ?? undefined,
    target_amount: (type === 'pension' && income.reserveSize) || (target_amount ?? undefined),
    account,
    ...(type === 'pepp'
      ? {
          analytic_questionnaire: {
            ...json,
            income_sources: income.sourceOfIncome,
            financial_instruments_experience: {
              ...json.financial_instruments_experience,
              pension_pillars: knowledgeAndExperience.pension_pillars,
            },
          },
        }
      : { json }),
  }
}

function answerRecord(product: Product, answers: ChangedAnswers, horizon: number) {
  const { esgData, income, knowledgeAndExperience, riskAttitude } = answers
  const { monthlyIncomeNet, reserveSize } = income
  const isWallet = product === 'intelligent_wallet'
  const asksIncome = asks(product, 'monthlyIncomeNet')
  const { horizonAnswer } = traitsOf(product)
  return {
    investment_reason: product,
    financial_instruments_experience: {
      ...sentExperience(knowledgeAndExperience),
      derivates: isWallet ? undefined : knowledgeAndExperience.experienceWithDerivatives,
    },
    financial_instruments_experience_description:
      knowledgeAndExperience.financial_instruments_experience_description || undefined,
    ...(asks(product, 'intelligentWalletCrisis') && {
      intelligent_wallet_unexpected_decline_reaction: 'accept',
    }),
    // The server expects these answers for all other products, even if the client was not asked.
    ...(!isWallet && {
      investment_ratio: codeOf('investment_ratio', income.investmentSize) ?? 'all',
      investment_time: codeOf('investment_time', income.lengthOfInvestment) ?? 'never',
      expected_annual_yield: codeOf('expected_annual_yield', riskAttitude.typeOfInvestment) ?? 'high',
      unexpected_decline_reaction:
        codeOf('unexpected_decline_reaction', riskAttitude.decreaseInInvestmentValue) ?? 'buy',
      // The server's rule: for products that ask for the income, the reserve decides.
      average_net_income_consent:
        product !== 'longterm_investment' && Boolean(asksIncome ? reserveSize : monthlyIncomeNet),
    }),
    saving_amount_target: asksIncome ? reserveSize : undefined,
    average_net_income: asksIncome && !(product === 'pension' && reserveSize) ? monthlyIncomeNet : undefined,
    ...(horizonAnswer && { [horizonAnswer]: horizon }),
    ...sentSources(income.sourceOfIncome, income.otherIncomeSource).flat,
    esg: esgData?.esg,
    esg_unavailability_consent: esgData?.esg ? esgData.esgResponse === 0 : undefined,
  }
}
