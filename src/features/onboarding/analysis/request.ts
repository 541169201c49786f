import {
  codeOf,
  type Product,
  type QuestionnaireAnswers,
  sentExperience,
  sentSources,
  traitsOf,
} from '../../questionnaire'

// Each step returns only the answers that the product needs, and members without a value are not sent. So this object
// can contain the members for all products. The server expects some numbers as text.

/** The answers in the server's format. */
export const analysisRequest = (product: Product, answers: QuestionnaireAnswers) => ({
  currency_code: answers.investmentHorizon.currency.key,
  onetime_amount: answers.investmentFrequency.initialInvestment,
  monthly_amount: answers.investmentFrequency.monthlyContribution,
  ...(product === 'pepp' ? peppAnalysis(answers) : analysis(product, answers)),
})

function analysis(product: Product, answers: QuestionnaireAnswers) {
  const { age, income, riskAttitude, targetSavings } = answers
  const { rangeSelectedValue: horizon } = answers.investmentHorizon
  const { horizonAnswer, sendsYears } = traitsOf(product)
  const sources = sentSources(income.sourceOfIncome, income.otherIncomeSource)
  return {
    years_planned: sendsYears ? horizon : undefined,
    user_age: age,
    target_amount: product === 'pension' ? pensionTarget(answers) : (targetSavings?.targetSavings ?? undefined),
    json: {
      investment_reason: product,
      income_source: sources.map,
      ...sources.flat,
      financial_instruments_experience: {
        ...sentExperience(answers.knowledgeAndExperience),
        derivates: answers.knowledgeAndExperience.experienceWithDerivatives,
      },
      ...esg(answers),
      target_amount_notset_consent: targetSavings?.target_amount_notset_consent ? 'true' : undefined,
      investment_ratio: codeOf('investment_ratio', income.investmentSize),
      investment_time: codeOf('investment_time', income.lengthOfInvestment),
      average_net_income: income.monthlyIncomeNet,
      average_net_income_consent: income.is_monthly_income_secret ? 'true' : undefined,
      saving_amount_target: income.reserveSize,
      expected_annual_yield: codeOf('expected_annual_yield', riskAttitude.typeOfInvestment),
      unexpected_decline_reaction: codeOf('unexpected_decline_reaction', riskAttitude.decreaseInInvestmentValue),
      intelligent_wallet_unexpected_decline_reaction: codeOf(
        'intelligent_wallet_unexpected_decline_reaction',
        riskAttitude.intelligentWalletCrisis,
      ),
      smart_deposit_agreement: riskAttitude.smart_deposit_answer,
      ...(horizonAnswer && { [horizonAnswer]: product === 'realty' ? String(horizon) : horizon }),
    },
  }
}

function peppAnalysis(answers: QuestionnaireAnswers) {
  const { income, investmentFrequency, riskAttitude } = answers
  const { user_age = 0, education, ...saver } = answers.peppClientProfile!
  return {
    user_age,
    investment_reason: 'pepp',
    analytic_questionnaire: {
      ...saver,
      [user_age < 22 ? 'education_expected' : 'education']: education,
      income_sources: sentSources(income.sourceOfIncome, income.otherIncomeSource).map,
      monthly_amount_increasing: investmentFrequency.monthlyContribution
        ? codeOf('monthly_amount_increasing', income.monthly_amount_increasing)
        : undefined,
      average_net_income: income.monthlyIncomeNet,
      average_net_income_secret: income.is_monthly_income_secret ? 1 : undefined,
      expected_annual_yield: codeOf('expected_annual_yield', riskAttitude.typeOfInvestment),
      financial_instruments_experience: {
        ...sentExperience(answers.knowledgeAndExperience),
        pension_pillars: answers.knowledgeAndExperience.pension_pillars,
      },
      years_planned: user_age > 60 ? investmentFrequency.peppYearsPlanned : undefined,
      ...answers.pensionPayout,
      ...answers.oipeIke,
    },
    json: answers.esgData && esg(answers),
  }
}

const esg = ({ esgData }: QuestionnaireAnswers) => ({
  esg: esgData?.esg ? '1' : '0',
  esg_unavailability_consent: esgData?.esg ? esgData.esgResponse === 0 : undefined,
})

/** The savings that are needed for the desired pension (in today's prices), or for half of the income. */
function pensionTarget({ age, income, investmentHorizon }: QuestionnaireAnswers) {
  const pension = income.reserveSize ?? income.monthlyIncomeNet! / 2
  return Math.round(pension * 1.02 ** (investmentHorizon.rangeSelectedValue - age!) * 188.393076799631)
}
