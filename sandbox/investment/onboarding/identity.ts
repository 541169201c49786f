/*
 * Follows the check of a person's document and face, and takes a bank statement as a further
 * proof. The id of a run is derived from the person's key, so there is one run per person and no
 * table of runs. The end of the check stores its status and, on approval, copies the document's
 * data into the profile.
 */
import { addDays, dayOf } from '../../days.ts'
import type { Person, Profile } from '../../people.ts'
import { refuse, type Routes } from '../../routes.ts'
import { now, type World } from '../../world.ts'

/** The data on the identity document of a new client. */
const madeUp = {
  firstname: 'Nina',
  surname: 'Nováková',
  birth_number: '9557140010',
  birth_date: '1995-07-14',
  street: 'Jabloňová',
  street_number: '12',
  city: 'Žilina',
  cityzip: '01001',
  birth_city: 'Martin',
  identity_id: 'HN204518',
}
/**
 * A document held by the onboarding is used whole. Otherwise the made-up data fills in just for a
 * profile without a first name, and the validity ends 2100 days from today.
 */
export const documentOf = (world: World, { onboarding, profile }: Person): Partial<Profile> =>
  onboarding?.document ?? {
    ...(profile.firstname ? {} : madeUp),
    identity_valid_to: addDays(dayOf(now(world)), 2100),
  }

const runOf = ({ key }: Person) => `wr-${key}`

/** Called when the external identity check of a person has ended. */
export function endIdentityCheck(world: World, run: string, status: string) {
  const person = world.people.find((client) => runOf(client) === run) ?? refuse(404, 'Overenie sa nenašlo.')
  // The status is kept for failed checks too, but the profile changes only on approval.
  person.identity_run = status
  if (status !== 'approved') return
  // The document is worked out before the profile changes, so its test for a first name sees the
  // old state.
  Object.assign(person.profile, documentOf(world, person), { identity_code: 'WW' })
  const seen = {
    has_identity_verified: true,
    has_document_uploaded: true,
    has_identity_uploaded: true,
    has_document_expired: false,
  }
  Object.assign(person.verifications, seen)
}

/** The check of document and face. It can't be repeated until the firm has seen the result. */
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
  'A POST /api/v1/auth/verifications/bankaccount': {
    inOrder: 'statement bank_name name iban swift',
    answer({ person, body: { statement, bank_name, name, iban } }) {
      if (!/^(image\/(png|jpe?g)|application\/pdf)$/.test(statement?.type))
        refuse(422, 'Výpis nahrajte ako obrázok alebo PDF.')
      if (!bank_name || !name || !iban) refuse(422, 'Vyplňte údaje o účte.')
      const { profile, verifications } = person
      // Replaces the last character, together with a B before it: 'NN' becomes 'NBW' and 'WW'
      // becomes 'WBW'. 'NBW' stays as it is, so sending a statement again doesn't lengthen the
      // code.
      profile.identity_code = (profile.identity_code ?? 'NN').replace(/B?.$/, 'BW')
      verifications.has_identity_uploaded = true
    },
  },
}
function statusOf({ identity_run: ended, profile }: Person) {
  const isLookedAt = ended === 'approved' && !profile.identity_code?.includes('W')
  // A run without a result waits for input, and so does an approved one whose identity code has no
  // W. Other results are returned as stored.
  return !ended || isLookedAt ? 'awaiting_input' : ended
}
