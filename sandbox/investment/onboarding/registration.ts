import { completePerson, type HeldOnboarding, type Person } from '../../people.ts'
import { refuse, type Call, type Routes } from '../../routes.ts'
import { now, openSession, type World } from '../../world.ts'
import { finish, onboardingOf, openOnboarding } from './record.ts'

/** Creates a client with an e-mail, a password, and no other data. */
function register({ world, locale, body }: Call, onboarding: HeldOnboarding): Person {
  const { user_email: email, user_password: password } = body
  if (!email || !password) refuse(422, { user_email: ['Zadajte e-mail a heslo.'] })
  if (world.people.some(({ profile }) => profile.email.toLowerCase() === email.toLowerCase()))
    refuse(422, { user_email: ['Používateľ s týmto e-mailom už existuje.'] })
  const unknown = { firstname: null, surname: null, phone_prefix: null, phone: null }
  const nowhere = { nationality_iso: null, birth_country_iso: null, country_iso: null, tax_country_iso: null }
  const unanswered = { wants_pit8c: null, identity_code: null }
  const isPolish = onboarding.currency_code === 'PLN'
  const person = completePerson(
    {
      key: keyOf(world, email),
      password,
      profile: { email, locale, currency_code: isPolish ? 'PLN' : 'EUR', ...unknown, ...nowhere, ...unanswered },
      verifications: {
        has_identity_verified: false,
        has_email_verified: false,
        has_phone_verified: false,
        has_document_uploaded: false,
        has_identity_uploaded: false,
        has_document_expired: false,
        has_document_verification_available: true,
      },
      accounts: [],
      onboarding,
    },
    now(world),
  )
  person.flags.can_receive_newsletter = true
  world.people.push(person)
  world.guests = world.guests.filter((guest) => guest !== onboarding)
  return person
}
function keyOf({ people }: World, email: string) {
  const name = email.split('@')[0]!.replace(/[^a-z\d]/gi, '-')
  return people.some(({ key }) => key === name) ? `${name}-${people.length}` : name
}

/** Registers a guest. For a registered client, only continues with the next step. */
export const registration: Routes = {
  'G POST /api/v1/onboarding/{id_hash}/registration': {
    takes: 'user_email user_password accept_terms accept_terms_online',
    answer(call) {
      const open = openOnboarding(call)
      if (open.person && open.person !== call.person) refuse(404, 'Registrácia sa nenašla.')
      const person = open.person ?? register(call, open.onboarding)
      const jwt_token = call.person ? call.token : openSession(call.world, person)
      finish(person.onboarding!, 'registration')
      const { client, ...data } = onboardingOf(call, person.onboarding!, person)
      return { data: { ...data, client: { ...client, user: { jwt_token } } }, jwt_token }
    },
  },
}
