import type { HostConnection } from '../../src/session/records.ts'
import { clientId, type Person } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { signInFirst, type HeldConnection, type World } from '../world.ts'
import { dashboardOf } from './accounts.ts'
import { chart, period } from './chart.ts'

const personOf = (world: World, key?: string) => world.people.find((person) => person.key === key)
/** An invited person may not be registered yet. Then only the e-mail is known. */
const guestOf = (world: World, { guest, guest_email }: HeldConnection) =>
  world.people.find(({ key, profile }) => (guest ? key === guest : profile.email === guest_email))
const emailOf = (world: World, held: HeldConnection) => guestOf(world, held)?.profile.email ?? held.guest_email
const isGuest =
  ({ world, person }: SignedCall) =>
  (connection: HeldConnection) =>
    guestOf(world, connection) === person
const nameOf = ({ profile: { firstname, surname, email } }: Person) => ({ firstname, surname, email })

function connectionOf(world: World, held: HeldConnection): HostConnection {
  const { id, host, state, deposit_consent } = held
  const hostPerson = personOf(world, host)!
  const email = emailOf(world, held)
  return {
    id,
    host: { id: clientId(hostPerson), ...nameOf(hostPerson) },
    ...(state === 'accepted' ? { guest: nameOf(guestOf(world, held)!) } : { guest_email: email, name: email }),
    deposit_consent,
  }
}

/** Empty lists are left out. */
const lists = (call: SignedCall, state: HeldConnection['state']) => {
  const { world, person } = call
  const inState = world.connections.filter((connection) => connection.state === state)
  const received = inState.filter(isGuest(call)).map((connection) => connectionOf(world, connection))
  const granted = inState.filter(({ host }) => host === person.key).map((connection) => connectionOf(world, connection))
  return { ...(received.length && { received }), ...(granted.length && { granted }) }
}

function connection(call: SignedCall, side: 'host' | 'guest', state?: HeldConnection['state']) {
  const { world, person, params } = call
  const isTheirs = side === 'guest' ? isGuest(call) : (c: HeldConnection) => c.host === person.key
  const found = world.connections.find((c) => c.id === Number(params.id) && isTheirs(c))
  if (!found || (state && found.state !== state)) refuse(404, 'Zdieľanie sa nenašlo.')
  return found
}
function remove(call: SignedCall, side: 'host' | 'guest') {
  const gone = connection(call, side)
  call.world.connections = call.world.connections.filter((other) => other !== gone)
}

/** Returns the client, and everybody who shares accounts with the client. */
function viewable({ world, person }: SignedCall) {
  const accepted = world.connections.filter(({ guest, state }) => guest === person.key && state === 'accepted')
  return [person, ...accepted.map(({ host }) => personOf(world, host)!)]
}
export function visibleAccount(call: SignedCall) {
  for (const owner of viewable(call)) {
    const account = owner.accounts.find(({ number }) => number === call.params.number)
    if (account) return { account, owner }
  }
  return refuse(404, 'Účet sa nenašiel.')
}
/** Returns the client if there is no id. */
export const visiblePerson = (call: SignedCall, id?: string | null) =>
  id
    ? (viewable(call).find((person) => clientId(person) === Number(id)) ?? refuse(404, 'Klient sa nenašiel.'))
    : call.person

export const sharing: Routes = {
  'G GET /api/v1/auth/connections/accepted': (call) =>
    call.person ? lists(call as SignedCall, 'accepted') : signInFirst(),
  'A GET /api/v1/auth/connections/pending': (call) => lists(call, 'pending'),
  'A POST /api/v1/auth/connections': {
    takes: 'guest_email relation',
    answer({ world, person, body }) {
      const failed = (message: string) => ({ success: false, message })
      const { relation } = body
      const guest_email = String(body.guest_email).trim().toLowerCase()
      if (!/^\S+@\S+\.\S+$/.test(guest_email)) return failed('Zadaný email nie je v správnom tvare')
      if (guest_email === person.profile.email) return failed('Účet nemôžete zdieľať sami so sebou.')
      if (world.connections.some((c) => c.host === person.key && emailOf(world, c) === guest_email))
        return failed('S týmto človekom už účet zdieľate alebo ste ho pozvali.')
      const id = Math.max(500, ...world.connections.map((c) => c.id)) + 1
      world.connections.push({ id, host: person.key, guest_email, state: 'pending', deposit_consent: false, relation })
      return { success: true, message: '' }
    },
  },
  'A PUT /api/v1/auth/connections/{id}/accept': (call) => {
    Object.assign(connection(call, 'guest', 'pending'), { state: 'accepted', guest: call.person.key })
  },
  'A PUT /api/v1/auth/connections/{id}/reject': (call) => remove(call, 'guest'),
  'A DELETE /api/v1/auth/connections/{id}': (call) => remove(call, 'host'),
  'A PUT /api/v1/auth/connections/{id}/set-consent': {
    takes: 'guest_deposit_consent guest_financial_resources_ownership',
    answer(call) {
      connection(call, 'guest', 'accepted').deposit_consent = Boolean(call.body.guest_deposit_consent)
    },
  },
  'A GET /api/v1/auth/connections/{id}/host/dashboard': (call) => ({
    data: dashboardOf(personOf(call.world, connection(call, 'guest', 'accepted').host)!),
  }),
  'A GET /api/v1/auth/connections/{id}/host/dashboard/graph-data': (call) => {
    const host = personOf(call.world, connection(call, 'guest', 'accepted').host)!
    return chart(call.world, host.accounts, 'EUR', ...period(call))
  },
}
