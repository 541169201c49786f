import { CURRENCY_OPTIONS, type CurrencyOption } from '../../core/formats'
import { optionOf, storedSources } from './codes'
import { asks } from './questions'
import type { InvestmentProfile, KnowledgeAndExperience, QuestionnaireSectionData } from './records'

// Converts a stored questionnaire to the format of the steps.

type Answered = Pick<InvestmentProfile, 'json'> & { account: Pick<InvestmentProfile['account'], 'type'> }

export function mapRiskAnswers({ json }: InvestmentProfile): QuestionnaireSectionData['riskAttitude'] {
  const asksWallet = asks(json.investment_reason ?? '', 'intelligentWalletCrisis')
  if (asksWallet && json.intelligent_wallet_unexpected_decline_reaction === 'accept')
    return { intelligentWalletCrisis: 1 }
  return {
    typeOfInvestment: optionOf('expected_annual_yield', json.expected_annual_yield),
    decreaseInInvestmentValue: optionOf('unexpected_decline_reaction', json.unexpected_decline_reaction),
  }
}

export function mapExperienceAnswers({ account, json }: Answered): KnowledgeAndExperience {
  const { bonds, etf, stock, pension_pillars, derivates } = json.financial_instruments_experience ?? {}
  return {
    experienceWithBonds: bonds,
    experienceWithFunds: etf,
    experienceWithStocks: stock,
    ...(asks(account.type, 'pension_pillars') ? { pension_pillars } : { experienceWithDerivatives: derivates }),
  }
}

export const mapFinancialAnswers = ({ json }: Pick<InvestmentProfile, 'json'>) => ({
  ...storedSources(json),
  investmentSize: optionOf('investment_ratio', json.investment_ratio),
  lengthOfInvestment: optionOf('investment_time', json.investment_time),
  monthlyIncomeNet: json.average_net_income,
  reserveSize: json.saving_amount_target,
})

interface WithCurrency {
  account?: { currency_code?: string }
  currency?: { currency_code?: string }
}
/** For a profile, a plan or an onboarding. Undefined if accounts can't have this currency. */
export const currencyOptionOf = ({ account, currency }: WithCurrency): CurrencyOption | undefined =>
  CURRENCY_OPTIONS.find(({ key }) => key === (account ?? currency)?.currency_code)

export const pensionUserAge = ({ account }: InvestmentProfile) =>
  account.type === 'pension' ? (account.onboarding?.user_age ?? null) : null
