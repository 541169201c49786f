import type { ClientInfo } from '../../src/session/records.ts'
import { midnight } from '../days.ts'
import { fullPhone, type Person, type Profile, type Verifications } from '../people.ts'
import { refuse, type Routes } from '../routes.ts'
import { endTokens } from '../world.ts'
import { askForCodes, beginChange, isWaiting } from './changes.ts'
import { valueOf } from './portfolio.ts'

/** What the server returns of the personal data. */
const returnedMembers = (
  'email firstname surname phone_prefix phone nationality_iso birth_name birth_name_of_mother birth_number birth_date ' +
  'street street_number apartment_number city cityzip country_iso use_correspondent_address ' +
  'correspondent_street correspondent_street_number correspondent_apartment_number correspondent_city ' +
  'correspondent_cityzip correspondent_country_iso identity_type identity_id identity_valid_to birth_city ' +
  'birth_country_iso tax_country_iso country_and_tax_country_difference_reason wants_pit8c tax_office has_dic dic ' +
  'is_from_usa us_tax_number is_pep is_pep_description'
).split(' ')

/** What the app sends, in this order. The fields from `correspondent_street` on may be missing. */
export const sentMembers =
  'email nationality_iso firstname surname birth_name_of_mother birth_name phone_prefix phone birth_number birth_date ' +
  'street street_number city cityzip country_iso use_correspondent_address identity_type identity_id ' +
  'identity_valid_to birth_city birth_country_iso tax_country_iso has_dic identity_document_data_confirmation ' +
  'is_from_usa is_pep ' +
  'correspondent_street correspondent_street_number correspondent_apartment_number correspondent_city ' +
  'correspondent_cityzip correspondent_country_iso apartment_number wants_pit8c tax_office dic ' +
  'country_and_tax_country_difference_reason us_tax_number is_pep_description'

/** Reads the fields of the form. A missing field removes the stored value, except for the e-mail. */
export function personalDataIn(body: Record<string, unknown>): Partial<Profile> {
  const flags = ['use_correspondent_address', 'has_dic', 'is_from_usa', 'is_pep']
  const names = sentMembers.split(' ').filter((name) => name !== 'email' || body.email)
  return Object.fromEntries(
    names.map((name) => [name, flags.includes(name) ? Boolean(body[name]) : (body[name] ?? null)]),
  )
}

const stampOrNull = (day?: string | null) => (day ? midnight(day) : null)

export const agentOf = ({ agent }: Person, origin: string): ClientInfo['agent_l3'] =>
  agent && { ...agent, photo_url: `${origin}/_sandbox/files/${agent.full_name.split(' ')[0]}.png` }

/** Returns the profile in the format of the form: dates with a time, and null for unknown values. */
export function personalDataOf(profile: Partial<Profile>) {
  const known = {
    ...profile,
    birth_date: stampOrNull(profile.birth_date),
    identity_valid_to: stampOrNull(profile.identity_valid_to),
  }
  return Object.fromEntries(returnedMembers.map((name) => [name, (known as Record<string, unknown>)[name] ?? null]))
}

function clientOf(person: Person, origin: string): ClientInfo {
  const { profile, flags } = person
  return {
    email: profile.email,
    firstname: profile.firstname ?? null,
    surname: profile.surname ?? null,
    full_phone: fullPhone(person) ?? null,
    locale: profile.locale,
    currency_code: profile.currency_code,
    country_iso: profile.country_iso ?? null,
    tax_country_iso: profile.tax_country_iso ?? null,
    ledra_user_id: profile.ledra_user_id ?? null,
    ledra_user_activated_at: stampOrNull(profile.ledra_user_activated_at),
    quillon_client_id: profile.quillon_client_id ?? null,
    ...flags,
    contract_signed_at: stampOrNull(profile.contract_signed_at),
    pepp_contract_signed_at: stampOrNull(profile.pepp_contract_signed_at),
    identity_verification_status_code: profile.identity_code ?? null,
    ...(person.agent && { agent_l3: agentOf(person, origin) }),
  }
}

export const client: Routes = {
  'A GET /api/v1/auth/client': ({ person, origin }) => ({ data: clientOf(person, origin) }),
  'A DELETE /api/v1/auth/client': ({ world, person }) => {
    if (person.accounts.some((account) => valueOf(account) > 0))
      refuse(422, 'Účet sa nedá zrušiť, kým sú na ňom peniaze.')
    world.people = world.people.filter(({ key }) => key !== person.key)
    world.connections = world.connections.filter(({ host, guest }) => host !== person.key && guest !== person.key)
    endTokens(world, person.key)
  },
  'A GET /api/v1/auth/client/verifications': ({ person }): Partial<Verifications> => {
    const { has_document_verification_available: isAvailable, ...others } = person.verifications
    return isAvailable ? person.verifications : others // absent while a change waits
  },
  'A GET /api/v1/auth/identity': ({ person }) => person.identity,
  'A GET /api/v1/auth/settings/personal': ({ person }) => ({ data: personalDataOf(person.profile) }),
  'A GET /api/v1/auth/settings/personal/pending': ({ person }) => ({ pending: isWaiting(person, 'personal') }),
  'A POST /api/v1/auth/settings/personal': {
    inOrder: sentMembers.replace(' identity_document_data_confirmation', ''),
    answer(call) {
      const { person, body } = call
      const change = beginChange(call, 'personal', { profile: personalDataIn(body) })
      return askForCodes(call, change, body.email !== person.profile.email)
    },
  },
  'A POST /api/v1/auth/settings/preferences': {
    takes: 'locale',
    answer({ person, body }) {
      person.profile.locale = body.locale
    },
  },
}
