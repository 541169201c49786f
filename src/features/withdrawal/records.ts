export interface ClientBankAccount {
  name: string
  bank: { name: string }
  iban: string
}

/** The service takes the members in this order. */
export interface WithdrawalRequest {
  account_number: string
  account_currency_code: string
  is_closing: boolean
  is_ending: boolean
  /** Empty while nothing was typed; sent also when the whole account is sold. */
  onetime_amount: number | ''
  reaction_to_market_developments: string
  reaching_investment_horizon_and_goals: string
  /** To a bank: */
  currency_difference_consent?: boolean
  /** "new" stands for an account that the service doesn't know. */
  target_bank_account_iban?: string
  target_bank_account_currency_code?: string | null
  /** or to another investment account. */
  target_account_number?: string
}

/** Without either of them the order waits for the codes that were sent. */
export interface WithdrawalRequestAnswer {
  hasNotarialVerificationRequiredByBankAccount: boolean
  hasNotarialVerificationRequiredByClientUnderage: boolean
}

export interface WithdrawalVerification {
  verification_code_email: string
  verification_code_sms: string
  reason: string
}
