/** A linked bank account or a cash wallet. */
export interface PfmProduct {
  id: number
  name: string
  description?: string
  /** In its own currency. */
  balance: number
  currency: string
  /** Everything but "cash" is a bank account. */
  product_type: 'cash' | (string & {})
  /** Its payments count in the analyses. */
  is_computable: boolean
  /** The service still works on a change of `is_computable`. */
  is_computable_pending: boolean
  /** The bank's consent; wallets have none. */
  connection_expiracy?: {
    id: number
    is_expired: boolean
    days_until_expire: number
    /** "2026-03-08" */
    consent_valid_until: string
    financial_provider: string
  }
}

export interface PfmProducts {
  accounts: PfmProduct[]
  /** The sum of all balances in the client's currency. */
  amount: number
}

/** A bank as the list of banks names it. */
export interface Provider {
  code: string
  name: string
  country_code: string
  ext_salt_provider_id: number
}

/** A bank as one asks for a link to it. */
export interface BankProvider {
  saltProviderCode: string
  name: string
  countryCode: string
  saltProviderId: number | string
  countryToShow?: string
  /** Where the bank's pages end. */
  returnTo: string
}
