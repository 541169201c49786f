import type { PersonalData } from '../../session/records'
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

/** The open onboarding. After a restart, the device may have only its `id_hash`. */
export interface OnboardingInfo {
  id_hash: string
  /** The last finished step. Absent before the first one. */
  step_finished?: OnboardingStep
  /** False if an existing client opens another account. */
  primary?: boolean
  /** The product. Absent until the client has chosen one. */
  investment_reason?: string
  analytic_questionnaire?: AnalyticQuestionnaire
  currency_code?: string
  /** `variable_symbol`: the number of the new account, after the contract is signed. */
  currency?: { currency_code: string; variable_symbol?: string }
  onetime_amount?: number | null
  monthly_amount?: number | null
  years_planned?: number
  /** The share of stocks, from 0 to 10. */
  strategy_ratio?: number
  target_amount?: number | null
  /** The name of the new account. */
  portfolio_name?: string
  /** The server's key for the expected growth of the product. */
  product_key?: string
  /** `score`: 0 if the answers don't allow the riskier pension product. */
  evaluation?: { score: number }
  /** The age when the client answered the questionnaire. */
  user_age?: number
  /** Present after the registration. */
  client?: Partial<PersonalData> & {
    /** When the client was created. */
    created_at?: string
    /** Null or missing until the first contract is signed. */
    ledra_user_id: number | null
    full_phone?: string | null
    verified_mail?: string | null
    verified_sms?: string | null
    /** Only in the response to the registration. */
    user?: { jwt_token: string }
  }
  agent_l3?: { has_pepp_available: boolean } | null
  /** For a Polish pension. Empty: the law decides. Absent: the client has not decided yet. */
  beneficiaries?: PeppBeneficiary[]
  /** What a guest has sent. Only the phone stores it, to send it again if the onboarding has to restart. */
  sent?: { start?: { registration?: { url: string } }; analyse?: object; portfolio?: ChosenPlan }
  /** The invitation that the client has used. */
  welcome?: OnboardingWelcome | null
}

/** A person who gets a part of the savings after the client's death. People without a PESEL have the birth date. */
export interface PeppBeneficiary {
  firstname?: string
  surname?: string
  /** In per cent. */
  pct?: number
  pesel?: string
  no_pesel?: 1 | null
  /** "YYYY-MM-DD" */
  birthdate?: string
}

export interface OnboardingWelcome {
  type: 'agent' | 'agent-invitation' | 'agent-discount' | 'client' | 'affiliate'
  /** A photo. Only for people. */
  thumbnail?: string
  /** Both texts can contain "[b]bold[/b]" words. */
  title: string
  message_shorter: string
}

/** The first payment for a new account. */
export interface OnboardingPaymentInfo {
  /** A picture as a data URL. */
  qr: string
  iban: string
  swift: string
  /** The name of the bank. */
  name: string
  variable_symbol: string
  account_number?: string | null
  /** Empty or 0 if the plan has no one-time deposit. */
  onetime_amount: number | null
  monthly_amount: number | null
  currency_code: string
  currency_symbol?: string
}
