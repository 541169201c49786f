import type { OnboardingInfo, OnboardingStep, PeppBeneficiary } from '../../../src/features/onboarding/records.ts'
import { dayOf, midnight } from '../../days.ts'
import type { Currency } from '../../money.ts'
import { fullPhone, type HeldBeneficiary, type HeldOnboarding, type Person } from '../../people.ts'
import { refuse, type Call } from '../../routes.ts'
import { now, type World } from '../../world.ts'
import { agentOf, personalDataOf } from '../client.ts'
import { limitByYield } from './proposal.ts'

/** Returns the number for the client's next account. */
export function nextNumber({ people }: World, person: Person) {
  const taken = people.flatMap(({ accounts }) => accounts.map(({ number }) => number))
  let number = 2100400001 + (people.indexOf(person) + 1) * 1000
  while (taken.includes(String(number))) number++
  return String(number)
}
export const currencyOf = (onboarding: HeldOnboarding, person?: Person): Currency =>
  onboarding.currency_code ?? person?.profile.currency_code ?? 'EUR'

/** Finds an onboarding by the hash in the address, also that of a guest. */
export function openOnboarding({ world, params }: Call) {
  const isMeant = (onboarding: HeldOnboarding | null) => onboarding?.id_hash === params.id_hash
  const person = world.people.find((client) => isMeant(client.onboarding))
  const onboarding = person?.onboarding ?? world.guests.find(isMeant) ?? refuse(404, 'Registrácia sa nenašla.')
  return { onboarding, person }
}

/** After the signature, the client may repeat earlier steps. This does not change the finished step. */
export function finish(onboarding: HeldOnboarding, step: OnboardingStep) {
  if (!onboarding.account) onboarding.step_finished = step
}

export const beneficiaryOf = (
  [firstname, surname, pct, kind, mark]: HeldBeneficiary,
  i: number,
): PeppBeneficiary & { id: number } => ({
  id: i + 1,
  firstname,
  surname,
  pct,
  ...(kind === 'pesel' ? { pesel: mark } : { no_pesel: 1, birthdate: mark }),
})

/** Only the server knows these fields. */
const notSent = { answers: undefined, document: undefined, account: undefined, verified_at: undefined }

/** Returns the onboarding in the format of the response. */
export function onboardingOf({ world, origin }: Call, onboarding: HeldOnboarding, person?: Person): OnboardingInfo {
  const { answers, account, verified_at } = onboarding
  const currency_code = currencyOf(onboarding, person)
  return {
    welcome: null,
    ...onboarding,
    ...notSent,
    product_key: onboarding.investment_reason,
    beneficiaries: onboarding.beneficiaries?.map(beneficiaryOf),
    ...(answers && {
      currency_code,
      currency: { currency_code, variable_symbol: account ?? (person && nextNumber(world, person)) },
      analytic_questionnaire: {
        strategy_ratio_limit: onboarding.strategy_ratio,
        strategy_ratio_limit_without_horizont: limitByYield(answers),
        ...answers,
      },
      evaluation: onboarding.evaluation ?? { score: 0 },
    }),
    ...(person && {
      agent_l3: agentOf(person, origin),
      client: {
        ...personalDataOf(person.profile),
        identity_document_data_confirmation: person.profile.identity_document_data_confirmation,
        created_at: midnight(person.profile.contract_signed_at ?? dayOf(now(world))),
        ledra_user_id: person.profile.ledra_user_id ?? null,
        full_phone: fullPhone(person),
        verified_mail: verified_at ?? null,
        verified_sms: verified_at ?? null,
      },
    }),
  }
}
