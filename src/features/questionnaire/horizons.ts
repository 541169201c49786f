/** How long one may invest, in years; for a pension, how old one may be when it begins. */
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
/** What a questionnaire can be about. */
export type Product = keyof typeof investmentHorizonOptions
