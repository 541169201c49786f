export type PackageKey = 's' | 'm' | 'l' | 'xl'
export type Knowledge = 'none' | 'theory' | 'less3' | 'more3'
export type Illness =
  | 'grant_of_invalid_pension'
  | 'long_term_sick_leave'
  | 'diabetes'
  | 'sclerosis'
  | 'heart_or_brain_attack'
  | 'chemoterapy_or_biological_treatment'

/** The client's life insurance, as every step of it answers. */
export interface InsuranceInfo {
  /** The cover in euro. */
  amount: number
  package_key?: PackageKey
  /** Null until the contract is signed. */
  signed_at: string | null
  /** 1 to 6. */
  step_finished: number
  /** Set: the client has agreed that their health data are used. Not the number above. */
  steps_finished?: boolean
  account?: { number: string } | null
  questionnaire?: {
    life_insurance_knowledge_and_experience?: Knowledge
    body?: { height?: { cm: number }; weight?: { kg: number } }
    advanced?: Partial<Record<Illness, 0 | 1 | boolean>>
  }
  /** The questions about illnesses must be answered. */
  has_questionnaire_advanced_required?: boolean
  beneficiaries?: Beneficiary[]
  payment_periods?: InsurancePaymentPeriod[] | Record<string, InsurancePaymentPeriod>
  /** A cancellation has been asked for and confirmed. */
  has_cancellation_in_progress?: boolean
}

export interface Beneficiary {
  /** 0 or missing: added on the screen. */
  id?: number
  /** "by-law": nobody is named. */
  relation: 'wife' | 'husband' | 'children' | 'mother' | 'father' | 'other' | 'by-law'
  /** Per cent of the benefit. */
  pct: number
  firstname?: string
  surname?: string
  /** "DD.MM.YYYY" */
  birthdate?: string
}

interface Period {
  date: { from: string; to: string }
}
interface Price {
  quarterly: { total: number }
}
/** What the client's own cover costs. */
export interface InsurancePaymentPeriod extends Period {
  amount: number
  price: Price
}
export type PriceByCover = Record<string, Price>
/** What each cover costs, by period. */
export interface InsurancePricePeriod extends Period {
  priceByCover: PriceByCover
}
export type InsurancePackageInfo = InsurancePricePeriod[] | Record<string, InsurancePricePeriod>
export type InsurancePackagePrices = Record<PackageKey, { priceByCover: PriceByCover }>

/** Step 1. A change of the package needs no consent. */
export interface PackageRequest {
  amount: number
  package_key: PackageKey
  questionnaire: { life_insurance_knowledge_and_experience: Knowledge }
  consent?: { health_data: { kelvo: boolean; insurance_company: boolean } }
}
/** Step 2. A change of the package brings cover and package along, as they stand in the address. */
export interface HealthRequest {
  package_key?: string
  amount?: string
  questionnaire: {
    body: { weight: { kg: number }; height: { cm: number } }
    advanced?: Record<Illness, 0 | 1>
  }
}

export interface InsurancePaymentInfo {
  iban: string
  swift: string
  name: string
  variable_symbol: string
  onetime_amount: number
  onetime_amount_formatted: string
  currency_code: string
  /** A picture as a data address. */
  qr_code?: string
}
export interface NextPaymentPeriod {
  /** Without a sign; empty when nothing is due. */
  price_to_pay: string
  date_due: string
  date_from: string
  date_to: string
}
/** Titles by address. */
export type InsuranceDocuments = Record<string, string>
