/*
 * Turns the address of an invitation into the welcome shown at the start of an onboarding. The
 * folder selects the kind, the last part selects the host, and the texts follow the caller's
 * language. An address without a known folder gives null.
 */
import type { OnboardingWelcome } from '../../../src/features/onboarding/records.ts'
import { clientId, fullName } from '../../people.ts'
import type { Call } from '../../routes.ts'
import { invitationTexts } from '../../texts.ts'
import { hex } from '../accounts.ts'
import { agentOf } from '../client.ts'

const kinds = {
  'agent-invitation': 'agent-invitation',
  'agent-discount': 'agent-discount',
  agent: 'agent',
  affiliate: 'affiliate',
  invite: 'client',
} as const

/** A folder in the invitation's address tells its kind. The last part is the number of the host or of their account. */
export function welcomeOf({ world, origin, locale }: Call, url = ''): OnboardingWelcome | null {
  // The slashes on both sides keep `/agent/` from matching `/agent-invitation/`.
  const type = Object.entries(kinds).find(([folder]) => url.includes(`/${folder}/`))?.[1]
  if (!type) return null
  const code = url.split('/').at(-1)
  const host = world.people.find(
    (person) => hex(clientId(person)) === code || person.accounts.some(({ number }) => hex(number) === code),
  )
  const message_shorter = invitationTexts.discount[locale]
  if (type === 'affiliate') return { type, thumbnail: '', title: invitationTexts.affiliate[locale], message_shorter }
  // The name is passed as a function, because `replace` would treat signs such as `$&` in a plain
  // string as patterns.
  const titleFrom = (kind: 'client' | 'agent', name: string) => invitationTexts[kind][locale].replace('{0}', () => name)
  if (type === 'client') {
    const name = host ? fullName(host) : invitationTexts.someone[locale]
    return { type, thumbnail: '', title: titleFrom(type, name), message_shorter }
  }
  // Stands in when no host matches the code or the host has no agent.
  const agent = (host && agentOf(host, origin)) ?? {
    full_name: 'Alicja Dworak',
    photo_url: `${origin}/_sandbox/files/Alicja.png`,
  }
  return { type, thumbnail: agent.photo_url, title: titleFrom('agent', agent.full_name), message_shorter }
}
