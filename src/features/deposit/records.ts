/** Where a deposit is sent. */
export interface DepositBankInfo {
  /** In groups of four, as people read it. */
  iban: string
  swift: string
  bank_name: string
  /** The bank again, when `bank_name` is empty. */
  name: string
  /** Empty: the number of the account. */
  variable_symbol: string
  /** The domestic number of the same bank account. */
  account_number?: string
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

/** What the declaration of a guest says about them. */
export interface Declarant {
  street: string | null
  street_number: string | null
  city: string | null
  country_iso: string | null
  birth_number: string | null
  birth_date: string | null
}
