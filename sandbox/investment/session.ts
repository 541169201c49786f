import type { LoginResponse } from '../../src/session/records.ts'
import { Content, refuse, type Routes } from '../routes.ts'
import { openSession, sendCode, sessionOf, signInFirst, useCodes } from '../world.ts'

export const session: Routes = {
  'L POST /api/v1/auth/login': {
    takes: 'login password',
    answer({ world, body }): LoginResponse {
      const person = world.people.find(({ profile }) => profile.email === body.login)
      if (!person || person.password !== body.password)
        refuse(401, 'Údaje, ktoré ste zadali sú nesprávne. Prosím skontrolujte údaje a skúste to znova.')
      const { ledra_user_id = null, quillon_client_id = null, locale } = person.profile
      const onboarding_primary_pending_hash = person.onboarding?.primary ? person.onboarding.id_hash : null
      const client = { ledra_user_id, quillon_client_id, onboarding_primary_pending_hash, locale }
      return {
        response: { token: openSession(world, person, Boolean(ledra_user_id || quillon_client_id)), user: { client } },
      }
    },
  },
  'POST /api/v1/auth/2fa/send': ({ world, token }) => {
    const { person, expired } = sessionOf(world, token)
    if (expired) signInFirst()
    sendCode(world, person, 'sign-in', 'sms')
    return new Content('text/plain', 'OK')
  },
  'POST /api/v1/auth/2fa/verify': {
    takes: 'code',
    answer({ world, token, body }) {
      const { session, person, expired } = sessionOf(world, token)
      if (expired) signInFirst()
      useCodes(world, person, 'sign-in', { sms: body.code })
      session.half = false
    },
  },
  'POST /api/v1/auth/refresh': ({ world, token }) => {
    const { session, person } = sessionOf(world, token)
    if (session.half) signInFirst()
    delete world.tokens[token!]
    return { response: { token: openSession(world, person) } }
  },
  'A POST /api/v1/auth/user/password': {
    inOrder: 'password password_new',
    answer({ person, body }) {
      if (body.password !== person.password) refuse(422, 'Aktuálne heslo nie je správne.')
      person.password = body.password_new
    },
  },
  'A POST /api/v1/auth/invalidate': {
    takes: '',
    answer({ world, token }) {
      delete world.tokens[token!]
    },
  },
}
