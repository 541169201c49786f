import { addDays, dayOf } from '../../days.ts'
import type { Person, Profile } from '../../people.ts'
import { refuse, type Routes } from '../../routes.ts'
import { now, type World } from '../../world.ts'

/** What the pretend check reads from the document of somebody who has brought none of their own. */
const madeUp = {
  ...{ firstname: 'Nina', surname: 'Nováková', birth_number: '9557140010', birth_date: '1995-07-14' },
  ...{ street: 'Jabloňová', street_number: '12', city: 'Žilina', cityzip: '01001', birth_city: 'Martin' },
  identity_id: 'HN204518',
}
export const documentOf = (world: World, { onboarding }: Person): Partial<Profile> =>
  onboarding?.document ?? { ...madeUp, identity_valid_to: addDays(dayOf(now(world)), 2100) }

const runOf = ({ key }: Person) => `wr-${key}`

/** The outside service has come to an end with somebody. */
export function endIdentityCheck(world: World, run: string, status: string) {
  const person = world.people.find((client) => runOf(client) === run) ?? refuse(404, 'Overenie sa nenašlo.')
  person.identity_run = status
  if (status !== 'approved') return
  Object.assign(person.profile, documentOf(world, person), { identity_code: 'WW' })
  const seen = { has_document_uploaded: true, has_identity_uploaded: true, has_document_expired: false }
  Object.assign(person.verifications, seen)
}

/** The check of document and face. It is done once. */
export const identity: Routes = {
  'A POST /api/v1/auth/client/onfido/workflow-runs': ({ person, origin }) => {
    const id = runOf(person)
    const link = { url: `${origin}/_sandbox/web/sk/${id}` }
    return { data: { response: { id, status: statusOf(person), sdk_token: `sdk-${person.key}`, link } } }
  },
  'A PUT /api/v1/auth/client/onfido/workflow-runs/{id}': ({ person, params }) => {
    if (params.id !== runOf(person)) refuse(404, 'Overenie sa nenašlo.')
    return { data: { response: { status: statusOf(person) } } }
  },
}
const statusOf = ({ identity_run }: Person) => identity_run ?? 'awaiting_input'
