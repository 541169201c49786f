import { clientId, fullName } from '../../people.ts'
import type { Call } from '../../routes.ts'
import { hex } from '../accounts.ts'
import { agentOf } from '../client.ts'

const kinds = {
  'agent-invitation': 'agent-invitation',
  'agent-discount': 'agent-discount',
  agent: 'agent',
  affiliate: 'affiliate',
  invite: 'client',
} as const
export interface Welcome {
  type: (typeof kinds)[keyof typeof kinds]
  thumbnail: string
  title: string
  message_shorter: string
}

/** A folder in the invitation's address tells its kind. The last part is the number of the host or of their account. */
export function welcomeOf({ world, origin }: Call, url = ''): Welcome | null {
  const type = Object.entries(kinds).find(([folder]) => url.includes(`/${folder}/`))?.[1]
  if (!type) return null
  const code = url.split('/').at(-1)
  const host = world.people.find(
    (person) => hex(clientId(person)) === code || person.accounts.some(({ number }) => hex(number) === code),
  )
  const message_shorter = 'Získate [b]zľavu[/b] na poplatky.'
  if (type === 'affiliate') return { type, thumbnail: '', title: '[b]Zľava[/b] pre čitateľov', message_shorter }
  if (type === 'client')
    return { type, thumbnail: '', title: `[b]${host ? fullName(host) : 'Klient'}[/b] vás pozýva`, message_shorter }
  const agent = (host && agentOf(host, origin)) ?? {
    full_name: 'Alicja Dworak',
    photo_url: `${origin}/_sandbox/files/Alicja.png`,
  }
  return { type, thumbnail: agent.photo_url, title: `[b]${agent.full_name}[/b] vám pomôže začať`, message_shorter }
}
