import type { CurrencyOption } from '../../core/formats'
import type { Code, IncomeSource } from './codes'

type Experience = Code<'financial_instruments_experience'>

/**
 * The stored answers for the steps. Each step reads its own field. A field is empty if its value is missing. Single-choice
 * answers are indexes of options, except where a comment says that they are codes.
 */
export interface QuestionnaireSectionData {
  age?: { age?: number }
  investmentHorizon?: {
    /** In years. For a pension: the age at which it starts. */
    rangeSelectedValue?: number
    currency?: CurrencyOption
    /** The age of an existing account in years. For a pension: the client's current age. */
    yearsSpent?: number
  }
  targetSavings?: { targetSavings?: number; target_amount_notset_consent?: boolean }
  investmentFrequency?: { initialInvestment?: number; monthlyContribution?: number; peppYearsPlanned?: number }
  income?: {
    sourceOfIncome: IncomeSource[]
    /** The description of the source "Iné". */
    otherIncomeSource?: string
    investmentSize?: number
    lengthOfInvestment?: number
    monthlyIncomeNet?: number
    /** For a pension: the desired monthly amount in today's prices. */
    reserveSize?: number
    monthly_amount_increasing?: number
    /** Only for the pension product. For other products, a `reserveSize` means that the income is secret. */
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
  /** `esgResponse`: true if the client continues without such investments. */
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

/** The answers of valid steps. Missing amounts are left out. */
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
  /** `esgResponse` 0: continues without such investments. `esg` has the stored format until the client changes it. */
  esgData?: { esg: boolean | number; esgResponse?: number | null }
}

/** The answers as the server stores them. Numbers and booleans have several formats. */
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
  // only for the pension product
  country_of_residence_iso?: string | null
  gender?: Code<'gender'>
  education?: Code<'education'>
  /** For clients who may still be at school. */
  education_expected?: Code<'education'>
  monthly_amount_increasing?: Code<'monthly_amount_increasing'>
  average_net_income_secret?: 1
  pension_entitled?: number
  pension_payout?: Code<'pension_payout'>
  /** Only for clients who are near retirement. */
  years_planned?: number
  oipe_already?: number
  oipe_transfer?: number
  ike_transfer?: Code<'ike_transfer'>
  /** The highest allowed share of stocks, from 0 to 10. Calculated by the server. */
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
    /** How many of the planned years have passed. */
    years_spent: number
    /** Empty if the server has no onboarding for the account. */
    onboarding?: {
      years_planned?: number | null
      /** For a pension: the client's age when the account was opened. */
      user_age?: number | null
      evaluation?: { score: number } | null
      analytic_questionnaire?: Pick<AnalyticQuestionnaire, 'esg' | 'esg_unavailability_consent'> | null
    } | null
  }
  json: AnalyticQuestionnaire
  /** Not empty if a change waits for approval. */
  pendingChangeRequest?: object | null
}
