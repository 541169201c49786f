export type PackageKey = 's' | 'm' | 'l' | 'xl'
export type Knowledge = 'none' | 'theory' | 'less3' | 'more3'
/**
 * A new question also needs its text in `InsuranceHealthQuestionnaire.vue` (a complete question in `general`, the name of an
 * illness in `illnesses`), and a place in the list of the mock server (`sandbox/investment/insurance.ts`).
 */
export type HealthQuestion =
  | 'grant_of_invalid_pension'
  | 'long_term_sick_leave'
  | 'diabetes'
  | 'sclerosis'
  | 'heart_or_brain_attack'
  | 'chemoterapy_or_biological_treatment'

/** The client's life insurance. Each step returns it. */
export interface InsuranceInfo {
  /** The cover in euros. */
  amount: number
  package_key?: PackageKey
  /** Null until the contract is signed. */
  signed_at: string | null
  /** From 1 to 6. */
  step_finished: number
  /** True if the client has agreed to the use of health data. Not related to `step_finished`. */
  steps_finished?: boolean
  account?: { number: string } | null
  questionnaire?: {
    life_insurance_knowledge_and_experience?: Knowledge
    body?: { height?: { cm: number } | null; weight?: { kg: number } | null } | null
    advanced?: Partial<Record<HealthQuestion, 0 | 1 | boolean>> | null
  } | null
  /** True if the client must answer the questions about illnesses. */
  has_questionnaire_advanced_required?: boolean
  beneficiaries?: Beneficiary[] | null
  payment_periods?: InsurancePaymentPeriod[] | Record<string, InsurancePaymentPeriod> | null
  /** True if the client has confirmed a cancellation. */
  has_cancellation_in_progress?: boolean
}

export interface Beneficiary {
  /** 0 or missing for a person who is not saved yet. */
  id?: number
  /** "by-law": the client has not named any beneficiary. */
  relation: 'wife' | 'husband' | 'children' | 'mother' | 'father' | 'other' | 'by-law'
  /** The share in per cent. */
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
/** The price of the client's cover in a period. */
export interface InsurancePaymentPeriod extends Period {
  amount: number
  price: Price
}
export type PriceByCover = Record<string, Price>
/** The prices of all covers in a period. */
export interface InsurancePricePeriod extends Period {
  priceByCover: PriceByCover
}
export type InsurancePackageInfo = InsurancePricePeriod[] | Record<string, InsurancePricePeriod>
export type InsurancePackagePrices = Record<PackageKey, { priceByCover: PriceByCover }>

/** Step 1. The consent is not needed to change the package. */
export interface PackageRequest {
  amount: number
  package_key: PackageKey
  questionnaire: { life_insurance_knowledge_and_experience: Knowledge }
  consent?: { health_data: { kelvo: boolean; insurance_company: boolean } }
}
/** Step 2. If the client changes the package, it also contains the package and the cover, as text. */
export interface HealthRequest {
  package_key?: string
  amount?: string
  questionnaire: {
    body: { weight: { kg: number }; height: { cm: number } }
    advanced?: Record<HealthQuestion, 0 | 1>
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
  /** A picture as a data URL. */
  qr_code?: string
}
export interface NextPaymentPeriod {
  /** Without a currency. Empty if nothing is due. */
  price_to_pay: string
  date_due?: string | null
  date_from?: string | null
  date_to?: string | null
}
/** The titles of the documents by their address. */
export type InsuranceDocuments = Record<string, string>
