/*
 * Starts, shows, drops and pays for an onboarding, the record that leads to a new account. A
 * client's onboarding is held by the person, and a visitor's goes to the world's guests. Replies
 * are built from the held record together with the person's profile, if there is one. Payment ends
 * the process by clearing the record.
 */
import { randomBytes } from 'node:crypto'
import { paymentCode } from '../files/qr.ts'
import { signs, type Currency } from '../money.ts'
import { fullPhone, type HeldOnboarding, type Person } from '../people.ts'
import { refuse, type Call, type Routes } from '../routes.ts'
import type { World } from '../world.ts'
import { agentOf, personalDataOf } from './client.ts'
import { collectionAccount } from './deposits.ts'

/** The number that the client's next account gets. */
function nextNumber({ people }: World, person: Person) {
  // Numbers are compared across all people, since the range of one person could run into the next
  // one's.
  const taken = people.flatMap(({ accounts }) => accounts.map(({ number }) => number))
  // The first person starts at 2100401001 and the second at 2100402001. A taken number moves on by
  // one. Nothing is reserved, so the result stays the same until an account with that number
  // exists.
  let number = 2100400001 + (people.indexOf(person) + 1) * 1000
  while (taken.includes(String(number))) number++
  return String(number)
}
/**
 * The currency chosen in the onboarding goes before the one in the profile, and EUR is the last
 * resort.
 */
const currencyOf = (onboarding: HeldOnboarding, person?: Person): Currency =>
  onboarding.currency_code ?? person?.profile.currency_code ?? 'EUR'

const limitByYield = { low: 3, medium: 8, high: 10 }

/**
 * Copies the held record and then overrides some fields, so the order of the spreads matters.
 * Answers, document and account are set to undefined to keep their raw form out of the reply. The
 * questionnaire appears once there are answers, and the client's data once there is a person.
 */
function onboardingOf({ world, origin }: Call, onboarding: HeldOnboarding, person?: Person) {
  const { answers, account } = onboarding
  const currency_code = currencyOf(onboarding, person)
  return {
    ...onboarding,
    answers: undefined,
    document: undefined,
    account: undefined,
    product_key: onboarding.investment_reason,
    welcome: null,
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

/** The way to a first or a further account. */
export const onboarding: Routes = {
  'G POST /api/v1/onboarding': {
    takes: 'registration',
    answer(call) {
      const { world, person } = call
      // A guest has no accounts to count, so `primary` is true for them too.
      const opened = { id_hash: `ob-${randomBytes(8).toString('hex')}`, primary: !person?.accounts.length }
      // A new start replaces the onboarding that the person had pending.
      if (person) person.onboarding = opened
      else world.guests.push(opened)
      return { data: onboardingOf(call, opened, person) }
    },
  },
  'A GET /api/v1/onboarding/pending': (call) => ({
    data: call.person.onboarding && onboardingOf(call, call.person.onboarding, call.person),
  }),
  'A DELETE /api/v1/onboarding/pending': ({ person }) => {
    person.onboarding = null
  },
  'G POST /api/v1/onboarding/{id_hash}/payment': (call) => {
    // The person is found by the hash, not by the caller's session. A guest's onboarding is not
    // among the people and ends in the 404.
    const person = call.world.people.find((client) => client.onboarding?.id_hash === call.params.id_hash)
    if (!person?.onboarding) refuse(404, 'Registrácia sa nenašla.')
    const { onboarding } = person
    const { onetime_amount = null, monthly_amount = null } = onboarding
    const currency = currencyOf(onboarding, person)
    const variable_symbol = onboarding.account ?? nextNumber(call.world, person)
    const { bank_name: name, account_number = null, ...bank } = collectionAccount(currency, person)
    // The amounts and the currency were read above and stay usable. A second call finds no
    // onboarding and is refused.
    person.onboarding = null
    return {
      data: {
        ...bank,
        qr: paymentCode(bank.iban, onetime_amount || monthly_amount || 0, currency, variable_symbol),
        name,
        variable_symbol,
        account_number,
        onetime_amount,
        monthly_amount,
        currency_code: currency,
        currency_symbol: signs[currency],
      },
    }
  },
}
