import type { HeldOnboarding } from '../../people.ts'

type Answers = NonNullable<HeldOnboarding['answers']>

/** The largest share of stocks in tenths that the client would bear. */
export const limitByYield = ({ expected_annual_yield }: Answers) =>
  ({ low: 3, medium: 8, high: 10 })[expected_annual_yield as 'low'] ?? 0
/** The largest one for so many years. */
const limitByYears = (years: number) => [0, 2, 3, 3, 4, 5, 6, 8, 8, 8, 9][years] ?? 10

const names: Record<string, string> = {
  longterm_investment: 'Zhodnotenie peňazí',
  financial_reserve: 'Finančná rezerva',
  pension: 'Relax na dôchodku',
  children: 'Budúcnosť detí',
  expensive_buy: 'Väčšia kúpa',
  realty: 'Nehnuteľnosť',
  intelligent_wallet: 'Peňaženka',
  smart_deposit: 'Dorovu durav',
  pepp: 'Európsky dôchodok - PEPP',
  zloty_portfolio: 'Rizoz aradazivi',
  zloty_bond_portfolio: 'Voruz udizevaroz ozivuvavi',
}

/** The plan that the service makes of the answers. `years`: as far as the client has told them by themselves. */
export function proposal(product: string, answers: Answers, years?: number, age = 0): Partial<HeldOnboarding> {
  const portfolio_name = names[product]
  if (product === 'pepp') {
    const experience = Object.values(answers.financial_instruments_experience as Record<string, string>)
    const isVersed = experience.some((code) => ['less3', 'more3'].includes(code))
    const score = answers.expected_annual_yield === 'high' && isVersed ? 1 : 0
    const years_planned = (answers.years_planned as number | undefined) ?? Math.max(1, 65 - age)
    return { portfolio_name, years_planned, strategy_ratio: score ? 10 : 8, evaluation: { score } }
  }
  const horizon = Object.entries(answers).find(([name]) => name.startsWith('investment_horizon_'))?.[1]
  const years_planned = years ?? Number(horizon) - age
  const strategy_ratio = Math.min(limitByYield(answers), limitByYears(years_planned))
  return { portfolio_name, years_planned, strategy_ratio }
}
