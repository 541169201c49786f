import type { CurrencyOption } from '../../core/formats'
import type { Code, IncomeSource } from './codes'

type Experience = Code<'financial_instruments_experience'>

/**
 * What the steps show. Each reads its own member, and a missing value leaves its field empty. Single choices are places
 * of options, unless they say that they are codes.
 */
export interface QuestionnaireSectionData {
  age?: { age?: number }
  investmentHorizon?: {
    /** In years; for a pension the age at which it begins. */
    rangeSelectedValue?: number
    currency?: CurrencyOption
    /** How long an existing account has run; of a pension, how old its client is by now. */
    yearsSpent?: number
  }
  targetSavings?: { targetSavings?: number; target_amount_notset_consent?: boolean }
  investmentFrequency?: { initialInvestment?: number; monthlyContribution?: number; peppYearsPlanned?: number }
  income?: {
    sourceOfIncome: IncomeSource[]
    /** What "Iné" is. */
    otherIncomeSource?: string
    investmentSize?: number
    lengthOfInvestment?: number
    monthlyIncomeNet?: number
    /** Of a pension: each month, at today's prices. */
    reserveSize?: number
    monthly_amount_increasing?: number
    /** Of the pension product alone; elsewhere a reserve tells that the income was kept back. */
    average_net_income_secret?: unknown
  }
  riskAttitude?: {
    typeOfInvestment?: number
    decreaseInInvestmentValue?: number
    intelligentWalletCrisis?: number
    smart_deposit_answer?: Code<'smart_deposit_agreement'>
  }
  /** Codes. */
  knowledgeAndExperience?: KnowledgeAndExperience
  /** `esgResponse`: whether the client goes on without such investments. */
  esgData?: { esg?: number; esgResponse?: boolean }
  /** `gender` and `education` are codes. */
  peppClientProfile?: {
    user_age?: number
    gender?: Code<'gender'>
    education?: Code<'education'>
    country_of_residence_iso?: string
    pension_entitled?: number
  }
  pensionPayout?: { pension_payout?: Code<'pension_payout'> }
  /** `ike_transfer` is a code. */
  oipeIke?: { oipe_already?: number; oipe_transfer?: number; ike_transfer?: Code<'ike_transfer'> }
}
export interface KnowledgeAndExperience {
  experienceWithBonds?: Experience
  experienceWithFunds?: Experience
  experienceWithStocks?: Experience
  experienceWithDerivatives?: Experience
  pension_pillars?: Experience
}

/** What the steps answer when nothing is wrong with them. Amounts that are not given are left out. */
export interface QuestionnaireAnswers extends Pick<
  QuestionnaireSectionData,
  'peppClientProfile' | 'pensionPayout' | 'oipeIke'
> {
  age?: number
  investmentHorizon: { rangeSelectedValue: number; currency: CurrencyOption }
  targetSavings?: { targetSavings?: number | null; target_amount_notset_consent: boolean }
  investmentFrequency: NonNullable<QuestionnaireSectionData['investmentFrequency']>
  income: Omit<NonNullable<QuestionnaireSectionData['income']>, 'average_net_income_secret'> & {
    is_monthly_income_secret: boolean
  }
  riskAttitude: NonNullable<QuestionnaireSectionData['riskAttitude']>
  knowledgeAndExperience: KnowledgeAndExperience & { financial_instruments_experience_description?: string }
  /** `esgResponse` 0: goes on without such investments. `esg` comes back as it was stored until the client changes it. */
  esgData?: { esg: boolean | number; esgResponse?: number | null }
}

/** The answers as the service keeps them. Numbers and flags come in several forms, see the builders of the requests. */
export interface AnalyticQuestionnaire {
  investment_reason?: string
  financial_instruments_experience?: Partial<
    Record<'bonds' | 'etf' | 'stock' | 'derivates' | 'pension_pillars', Experience>
  >
  investment_ratio?: Code<'investment_ratio'>
  investment_time?: Code<'investment_time'>
  expected_annual_yield?: Code<'expected_annual_yield'>
  unexpected_decline_reaction?: Code<'unexpected_decline_reaction'>
  intelligent_wallet_unexpected_decline_reaction?: Code<'intelligent_wallet_unexpected_decline_reaction'>
  smart_deposit_agreement?: Code<'smart_deposit_agreement'>
  average_net_income?: number
  saving_amount_target?: number
  income_source?: Record<string, string>
  income_sources?: Record<string, string> | string[]
  other_income_source?: string
  esg?: '0' | '1' | 0 | 1 | boolean
  esg_unavailability_consent?: boolean
  target_amount_notset_consent?: 'true'
  // of the pension product alone
  country_of_residence_iso?: string
  gender?: Code<'gender'>
  education?: Code<'education'>
  /** Of somebody who may still be at school. */
  education_expected?: Code<'education'>
  monthly_amount_increasing?: Code<'monthly_amount_increasing'>
  average_net_income_secret?: 1
  pension_entitled?: number
  pension_payout?: Code<'pension_payout'>
  /** Only of those who are near their pension. */
  years_planned?: number
  oipe_already?: number
  oipe_transfer?: number
  ike_transfer?: Code<'ike_transfer'>
  /** The largest share of stocks in tenths, worked out by the service. */
  strategy_ratio_limit?: number
  strategy_ratio_limit_without_horizont?: number
  [other: string]: unknown
}

/** The questionnaire of an existing account. */
export interface InvestmentProfile {
  account: {
    type: string
    name: string
    created_at: string
    currency_code: string
    target_amount: number | null
    onetime_amount: number | null
    monthly_amount: number | null
    years_planned: number
    /** How many of them have passed. */
    years_spent: number
    onboarding: {
      years_planned?: number
      /** Of a pension: how old the client was. */
      user_age?: number
      evaluation?: { score: number }
      analytic_questionnaire?: Pick<AnalyticQuestionnaire, 'esg' | 'esg_unavailability_consent'>
    }
  }
  json: AnalyticQuestionnaire
  /** Missing, null or empty, unless a change waits for approval. */
  pendingChangeRequest?: object | null
}
