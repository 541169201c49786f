import type { ChangeRequest } from '../../src/features/change-requests/api.ts'
import { type HeldChange, type Person } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { nextId, sendCode, useCodes } from '../world.ts'

const purpose = ({ id }: HeldChange) => `change ${id}`

/** Returns true if the client has confirmed such a change, and the firm has not approved it yet. */
export const isWaiting = ({ changes, pending }: Person, about: string) =>
  Boolean(changes?.some((change) => change.about === about && change.isConfirmed)) ||
  (about === 'personal' ? Boolean(pending?.personal) : Boolean(pending?.profile?.includes(about)))

/** Returns the change that the client has not confirmed yet. */
export const changeUnderWay = ({ changes }: Person, wanted: string) =>
  changes?.find(({ about, isConfirmed }) => about === wanted && !isConfirmed)

/** Stores the change that the client wants. Replaces an earlier one that was not confirmed. */
export function beginChange({ world, person }: SignedCall, about: string, to: HeldChange['to']) {
  if (isWaiting(person, about)) refuse(422, 'Predchádzajúca zmena ešte čaká na schválenie.')
  const change: HeldChange = { id: nextId(world), about, to }
  const former = changeUnderWay(person, about)
  person.changes = [...(person.changes ?? []).filter((other) => other !== former), change]
  return change
}

/** Codes go to the new phone number and e-mail address. */
const reachedAt = (person: Person, { to }: HeldChange): Person => ({
  ...person,
  profile: { ...person.profile, ...(to as Partial<Person>).profile },
})

/** Sends the codes for the confirmation. Returns the response. */
export function askForCodes(
  { world, person }: SignedCall,
  change: HeldChange,
  withEmail = false,
): { data: ChangeRequest } {
  sendCode(world, reachedAt(person, change), purpose(change), 'sms')
  if (withEmail) sendCode(world, reachedAt(person, change), purpose(change), 'email')
  const { id } = change
  return { data: { id, check_verification_code_email: withEmail, check_verification_code_sms: true } }
}

/** Refuses the request if the codes are wrong. */
export const useChangeCodes = (
  { world, person }: SignedCall,
  change: HeldChange,
  codes: Parameters<typeof useCodes>[3],
) => useCodes(world, person, purpose(change), codes)

const changeOf = ({ person, params }: SignedCall) =>
  person.changes?.find(({ id, isConfirmed }) => id === Number(params.id) && !isConfirmed) ??
  refuse(404, 'Žiadosť sa nenašla.')

/** While new personal data waits for approval, the identity document does, too. */
function holdDocument({ profile, verifications }: Person) {
  profile.identity_code = profile.identity_code?.replace(/^(M(?=..))?./, '$1W')
  verifications.has_document_verification_available = false
}

/** The client confirms a change with codes. */
export const changes: Routes = {
  'A POST /api/v1/auth/settings/verification/{id}/verify': {
    takes: 'verification_code_email verification_code_sms',
    answer(call) {
      const { verification_code_email: email, verification_code_sms: sms } = call.body
      const change = changeOf(call)
      useChangeCodes(call, change, { email, sms })
      change.isConfirmed = true
      if (change.about === 'personal') holdDocument(call.person)
    },
  },
  'A POST /api/v1/auth/settings/verification/{id}/send/sms': {
    takes: '',
    answer(call) {
      const change = changeOf(call)
      sendCode(call.world, reachedAt(call.person, change), purpose(change), 'sms')
    },
  },
}
