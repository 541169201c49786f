/*
 * Serves the steps that belong to the pension product: the projection in scenarios, the
 * information document, and the beneficiaries. The projection takes its growth from `peppSavings`,
 * the same calculation that feeds the graph, so both rest on the same figures. The other steps
 * write to the open onboarding, and signing the contract reads the beneficiaries from there.
 */
import type { PeppProjection } from '../../../src/features/pension/records.ts'
import { dayOf, dotted } from '../../days.ts'
import { pdf } from '../../files/pdf.ts'
import { round } from '../../money.ts'
import { fullName, type HeldBeneficiary } from '../../people.ts'
import type { Routes } from '../../routes.ts'
import { now } from '../../world.ts'
import { pensionOf, peppSavings } from './plan.ts'
import { finish, onboardingOf, openOnboarding } from './record.ts'

/**
 * Each scenario picks one growth path of `peppSavings` and a share of its result. STRESS is 85 %
 * of the lowest path.
 */
const scenarios = {
  STRESS: ['min', 0.85],
  NEGATIVE: ['min', 1],
  BEST_ESTIMATION: ['avg', 1],
  POSITIVE: ['max', 1],
} as const

/** The beneficiaries of a Polish pension account. Without any, the legal heirs get the savings. */
export const namedBeneficiaries = ({ beneficiaries = [] }: any): HeldBeneficiary[] =>
  beneficiaries.map(({ firstname, surname, pct, pesel, no_pesel, birthdate }: any) =>
    no_pesel ? [firstname, surname, pct, 'born', birthdate.slice(0, 10)] : [firstname, surname, pct, 'pesel', pesel],
  )

/** Projection, beneficiaries and documents of the pension product. */
export const pension: Routes = {
  'A GET /api/v1/onboarding/{id_hash}/pepp/projection'(call): PeppProjection {
    const { onboarding } = openOnboarding(call)
    const { onetime_amount = 0, monthly_amount = 0, strategy_ratio, years_planned = 0, user_age = 0 } = onboarding
    const costs = strategy_ratio === 8 ? 0.0072 : 0.0095
    const inEachCase = Object.entries(scenarios).map(([name, [path, share]]) => {
      // One value for the end of each year: index 0 stands for month 12, index 1 for month 24.
      // Without planned years the list is empty, and the pension below is worked out from 0.
      const savings = Array.from({ length: years_planned }, (_, i) =>
        round(peppSavings(onboarding, 'CURRENT_PRICES', 12 * (i + 1))[path] * share, 2),
      )
      // Costs are given just with the best estimate. With 1000 at once, 100 a month and ratio 8,
      // they are 0.0072 * (1000 + 6 * 100) = 11.52.
      return [
        name,
        {
          estimatedSavingsByMVT: { CURRENT_PRICES: savings },
          estimatedMonthlyPensionByMVT: { CURRENT_PRICES: round(pensionOf(savings.at(-1) ?? 0), 2) },
          ...(name === 'BEST_ESTIMATION' && {
            estimatedFirstYearTotalExpenseRatio: costs,
            estimatedFirstYearCosts: round(costs * (onetime_amount + 6 * monthly_amount), 2),
          }),
        },
      ]
    })
    return {
      request: { initialContribution: onetime_amount, contribution: monthly_amount, age: user_age },
      response: { riskIndicatorValue: strategy_ratio === 8 ? 2 : 3, resultsByScenario: Object.fromEntries(inEachCase) },
    }
  },
  'A GET /api/v1/onboarding/{id_hash}/docs/pepp-kid/base64': ({ world, person }) =>
    pdf(['Dokument s kľúčovými informáciami', fullName(person), dotted(dayOf(now(world)))]).toString('base64'),
  'A POST /api/v1/onboarding/{id_hash}/pepp-kid'(call) {
    finish(openOnboarding(call).onboarding, 'pepp-kid')
  },

  'A POST /api/v1/onboarding/{id_hash}/beneficiaries': {
    takes: 'beneficiaries_type beneficiaries',
    answer(call) {
      const { onboarding } = openOnboarding(call)
      // Replaces the whole earlier list. Each entry ends with a tag and its value: 'born' with the
      // first ten characters of the birth date, or 'pesel' with the number.
      onboarding.beneficiaries = namedBeneficiaries(call.body)
      return { data: onboardingOf(call, onboarding, call.person) }
    },
  },
}
