/** A linked bank account or a cash wallet. */
export interface PfmProduct {
  id: number
  name: string
  description?: string | null
  /** In the currency of the account. */
  balance: number
  currency: string
  /** All types except "cash" are bank accounts. */
  product_type: 'cash' | (string & {})
  /** True if its payments count in the analysis. */
  is_computable: boolean
  /** True while the server is still working on a change of `is_computable`. */
  is_computable_pending: boolean
  /** The bank's consent. Absent for wallets. */
  connection_expiracy?: {
    id: number
    is_expired: boolean
    days_until_expire?: number | null
    /** "2026-03-08" */
    consent_valid_until?: string | null
    financial_provider: string
  } | null
}

export interface PfmProducts {
  accounts: PfmProduct[]
  /** The sum of all balances in the client's currency. */
  amount: number
}

/** A bank in the list of banks. */
export interface Provider {
  code: string
  name: string
  country_code: string
  ext_salt_provider_id: number
}

/** A bank in a link request. */
export interface BankProvider {
  saltProviderCode: string
  name: string
  countryCode: string
  saltProviderId: number | string
  countryToShow?: string
  /** The address that opens after the bank's page. */
  returnTo: string
}
