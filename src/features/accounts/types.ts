/** What most types of accounts offer. `false` here is for something that only few types offer. */
const usual = {
  // On the account's screen:
  /** The client chooses how the return is calculated. */
  returnChoice: true,
  profitHelp: true,
  ownName: true,
  strategy: true,

  // The client can change the answers of the investment questionnaire. The menu has its own rule for that row.
  answers: true,
  answersInMenu: true,
  plan: true,

  discounts: true,
  /** The discount for an invitation can go to the account. */
  invitations: true,
  giftCards: true,

  withdrawals: true,
  /** Accounts with this offer can move money to each other. So can accounts without it. */
  transfers: true,
}
type Offers = typeof usual

const fixed = { answers: false, answersInMenu: false, plan: false }
const zloty = {
  ...usual,
  returnChoice: false,
  profitHelp: false,
  ownName: false,
  answersInMenu: false,
  invitations: false,
  giftCards: false,
  transfers: false,
}

const accountTypes = {
  annuity: { ...usual, ...fixed },
  brokerage: { ...usual, ...fixed, returnChoice: false, strategy: false, discounts: false, giftCards: false },
  children: usual,
  expensive_buy: usual,
  financial_reserve: usual,
  insurance: { ...usual, ...fixed, discounts: false, giftCards: false, withdrawals: false },
  intelligent_wallet: usual,
  longterm_investment: usual,
  pension: usual,
  pepp: { ...usual, withdrawals: false },
  quillon: {
    ...usual,
    returnChoice: false,
    ownName: false,
    strategy: false,
    answers: false,
    plan: false,
    invitations: false,
    giftCards: false,
    transfers: false,
  },
  realty: usual,
  smart_deposit: { ...usual, answers: false, answersInMenu: false },
  tbsz: { ...usual, ...fixed },
  wallet: { ...usual, ...fixed, discounts: false, giftCards: false },
  zloty_bond_portfolio: zloty,
  zloty_portfolio: zloty,
} satisfies Record<string, Offers>
export type AccountType = keyof typeof accountTypes

/** The server may know more types than the app, and may send none. */
export const offersOf = (type?: string | null): Offers => (accountTypes as Record<string, Offers>)[type ?? ''] ?? usual

export const accountsWith = <Account extends { type?: string | null }>(offer: keyof Offers, accounts: Account[] = []) =>
  accounts.filter(({ type }) => offersOf(type)[offer])
