import type { PersonalData } from '../personal-data'
import type { AnalyticQuestionnaire } from '../questionnaire'
import type { ChosenPlan } from './api'

export type OnboardingStep =
  | 'analyse'
  | 'plan'
  | 'registration'
  | 'profile'
  | 'verification'
  | 'pepp-kid'
  | 'contract'
  | 'payment'

/** The open onboarding. The device may hold nothing of it but its `id_hash`. */
export interface OnboardingInfo {
  id_hash: string
  /** The last one; absent before the first. */
  step_finished?: OnboardingStep
  /** False: a known client opens a further account. */
  primary?: boolean
  /** The product; absent until one is chosen. */
  investment_reason?: string
  analytic_questionnaire?: AnalyticQuestionnaire
  currency_code?: string
  /** `variable_symbol`: the number of the account that the contract has opened. */
  currency?: { currency_code: string; variable_symbol?: string }
  onetime_amount?: number | null
  monthly_amount?: number | null
  years_planned?: number
  /** The share of stocks in tenths. */
  strategy_ratio?: number
  target_amount?: number | null
  /** What the new account is to be called. */
  portfolio_name?: string
  /** Under which the service keeps how the product grows. */
  product_key?: string
  /** `score`: 0 when the answers don't allow the riskier pension product. */
  evaluation?: { score: number }
  /** When the questionnaire was answered. */
  user_age?: number
  /** From the registration on. */
  client?: Partial<PersonalData> & {
    /** When the client's record was made. */
    created_at?: string
    /** Missing until the first contract is signed. */
    ledra_user_id: number | null
    full_phone?: string | null
    verified_mail?: string | null
    verified_sms?: string | null
    /** In the answer to the registration alone. */
    user?: { jwt_token: string }
  }
  agent_l3?: { has_pepp_available: boolean } | null
  /** Of a Polish pension. None named: those whom the law names. Absent: nothing is decided yet. */
  beneficiaries?: PeppBeneficiary[]
  /** What a guest has sent up to now, which their phone alone remembers: one that begins anew gets it again. */
  sent?: { start?: { registration?: { url: string } }; analyse?: object; portfolio?: ChosenPlan }
  /** Who has invited the newcomer. */
  welcome?: OnboardingWelcome | null
}

/** Who gets a share of the savings after the saver's death. Whoever has no PESEL is known by the birth date. */
export interface PeppBeneficiary {
  firstname?: string
  surname?: string
  /** Per cent. */
  pct?: number
  pesel?: string
  no_pesel?: 1 | null
  /** "YYYY-MM-DD" */
  birthdate?: string
}

export interface OnboardingWelcome {
  type: 'agent' | 'agent-invitation' | 'agent-discount' | 'client' | 'affiliate'
  /** A portrait; only people have one. */
  thumbnail?: string
  /** Both with "[b]bold[/b]" words. */
  title: string
  message_shorter: string
}

/** The first payment of a new account. */
export interface OnboardingPaymentInfo {
  /** A picture as a data address. */
  qr: string
  iban: string
  swift: string
  /** The bank's. */
  name: string
  variable_symbol: string
  account_number: string | null
  /** Empty or 0: no one-off deposit is planned. */
  onetime_amount: number | null
  monthly_amount: number | null
  currency_code: string
  currency_symbol: string
}
