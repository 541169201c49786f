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

/** The server's name for the horizon of each product. */
export const horizonAnswers: Partial<Record<Product, `investment_horizon_${string}`>> = {
  longterm_investment: 'investment_horizon_investment',
  financial_reserve: 'investment_horizon_financial_savings',
  children: 'investment_horizon_children_savings',
  expensive_buy: 'investment_horizon_expensive_buy',
  realty: 'investment_horizon_realty_buy',
  pension: 'investment_horizon_pension',
}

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
