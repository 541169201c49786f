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

/** What the declaration of a guest says about them. */
export interface Declarant {
  street: string | null
  street_number: string | null
  city: string | null
  country_iso: string | null
  birth_number: string | null
  birth_date: string | null
}
