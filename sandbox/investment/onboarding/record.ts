import type { Currency } from '../../money.ts'
import { fullPhone, type HeldOnboarding, type Person } from '../../people.ts'
import type { Call } from '../../routes.ts'
import type { World } from '../../world.ts'
import { agentOf, personalDataOf } from '../client.ts'

/** The number that the client's next account gets. */
export function nextNumber({ people }: World, person: Person) {
  const taken = people.flatMap(({ accounts }) => accounts.map(({ number }) => number))
  let number = 2100400001 + (people.indexOf(person) + 1) * 1000
  while (taken.includes(String(number))) number++
  return String(number)
}
export const currencyOf = (onboarding: HeldOnboarding, person?: Person): Currency =>
  onboarding.currency_code ?? person?.profile.currency_code ?? 'EUR'

const limitByYield = { low: 3, medium: 8, high: 10 }

/** The open onboarding as the service tells it. */
export function onboardingOf({ world, origin }: Call, onboarding: HeldOnboarding, person?: Person) {
  const { answers, account } = onboarding
  const currency_code = currencyOf(onboarding, person)
  return {
    welcome: null,
    ...onboarding,
    answers: undefined,
    document: undefined,
    account: undefined,
    product_key: onboarding.investment_reason,
    ...(answers && {
      currency_code,
      currency: { currency_code, variable_symbol: account ?? (person && nextNumber(world, person)) },
      analytic_questionnaire: {
        ...answers,
        strategy_ratio_limit: onboarding.strategy_ratio,
        strategy_ratio_limit_without_horizont: limitByYield[answers.expected_annual_yield as 'low'],
      },
      evaluation: { score: 0 },
    }),
    ...(person && {
      agent_l3: agentOf(person, origin),
      client: {
        ...personalDataOf(person.profile),
        ledra_user_id: person.profile.ledra_user_id ?? null,
        full_phone: fullPhone(person),
        verified_mail: null,
        verified_sms: null,
      },
    }),
  }
}
