/** The limits of the horizon in years. For a pension: the limits of the age at which it starts. */
export const investmentHorizonOptions = {
  intelligent_wallet: { rangeMinValue: 1, rangeMaxValue: 10, rangeDefaultValue: 3 },
  smart_deposit: { rangeMinValue: 1, rangeMaxValue: 10, rangeDefaultValue: 1 },
  financial_reserve: { rangeMinValue: 0, rangeMaxValue: 10, rangeDefaultValue: 7 },
  pension: { rangeMinValue: 50, rangeMaxValue: 80, rangeDefaultValue: 65 },
  children: { rangeMinValue: 0, rangeMaxValue: 50, rangeDefaultValue: 15 },
  longterm_investment: { rangeMinValue: 1, rangeMaxValue: 50, rangeDefaultValue: 15 },
  expensive_buy: { rangeMinValue: 1, rangeMaxValue: 50, rangeDefaultValue: 15 },
  realty: { rangeMinValue: 1, rangeMaxValue: 20, rangeDefaultValue: 15 },
  annuity: { rangeMinValue: 5, rangeMaxValue: 50, rangeDefaultValue: 20 },
  pepp: { rangeMinValue: 0, rangeMaxValue: 100, rangeDefaultValue: 65 },
  zloty_bond_portfolio: { rangeMinValue: 1, rangeMaxValue: 10, rangeDefaultValue: 3 },
  zloty_portfolio: { rangeMinValue: 3, rangeMaxValue: 50, rangeDefaultValue: 15 },
}
/** The types of questionnaires. */
export type Product = keyof typeof investmentHorizonOptions

interface Traits {
  /** The client can change the target amount of the plan. */
  hasTarget: boolean
  /** The client can choose any share of stocks. */
  hasFreeShare: boolean
  /** The client can change the currency of the plan. */
  hasFreeCurrency: boolean
  /** A new account sends the horizon as `years_planned`. */
  sendsYears: boolean
  /** The questionnaire also contains the horizon, under this name. */
  horizonAnswer?: `investment_horizon_${string}`
}
const free = { hasTarget: true, hasFreeShare: true, hasFreeCurrency: true }
const traits: Record<Product, Traits> = {
  intelligent_wallet: { hasTarget: false, hasFreeShare: false, hasFreeCurrency: true, sendsYears: true },
  smart_deposit: { hasTarget: false, hasFreeShare: false, hasFreeCurrency: true, sendsYears: true },
  financial_reserve: { ...free, sendsYears: false, horizonAnswer: 'investment_horizon_financial_savings' },
  pension: { ...free, sendsYears: false, horizonAnswer: 'investment_horizon_pension' },
  children: { ...free, sendsYears: false, horizonAnswer: 'investment_horizon_children_savings' },
  longterm_investment: { ...free, sendsYears: false, horizonAnswer: 'investment_horizon_investment' },
  expensive_buy: { ...free, sendsYears: true, horizonAnswer: 'investment_horizon_expensive_buy' },
  realty: { ...free, sendsYears: true, horizonAnswer: 'investment_horizon_realty_buy' },
  annuity: { ...free, sendsYears: false },
  pepp: { hasTarget: false, hasFreeShare: false, hasFreeCurrency: false, sendsYears: false },
  zloty_bond_portfolio: { hasTarget: true, hasFreeShare: false, hasFreeCurrency: false, sendsYears: true },
  zloty_portfolio: { hasTarget: true, hasFreeShare: false, hasFreeCurrency: false, sendsYears: true },
}
/** `type`: the type of an account. The server may know more types than the app. */
export const traitsOf = (type: string): Traits =>
  (traits as Record<string, Traits>)[type] ?? { ...free, sendsYears: true }

/** `yearsSpent`: the age of an existing account in years. For a pension: the client's age. */
export function horizonLimits(product: Product, yearsSpent = 0) {
  const { rangeMinValue, rangeMaxValue } = investmentHorizonOptions[product]
  return { rangeMinValue: Math.min(Math.max(rangeMinValue, yearsSpent, 1), rangeMaxValue), rangeMaxValue }
}
/** Moves the start of a pension to after the client's current age, but not later than 80. */
export function pensionAgeAfter(horizon: number, age: number) {
  if (age >= 80) return 80
  return age >= horizon ? age + 1 : horizon
}
