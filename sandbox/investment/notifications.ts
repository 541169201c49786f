/*
 * Keeps the push tokens of devices, the confirmations that wait for a person, and their chosen
 * notification topics. Tokens lie in one table of the world that maps each to the key of a person,
 * while confirmations and topics are held by the person. Confirming and cancelling share one
 * handler, since both just remove the waiting entry.
 */
import type { NotificationTopic } from '../../src/features/notifications/records.ts'
import type { PendingVerification } from '../../src/session/records.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now } from '../world.ts'

/**
 * The missing list differs from a saved empty one, which gives `{ topics: [] }`.
 */
const topicsOf = (topics?: unknown[]) => (topics ? { topics: topics as NotificationTopic[] } : {}) // without saved topics, there is no list

/** Devices, pending confirmations, and notification topics. */
export const notifications: Routes = {
  'A POST /api/v1/auth/devices/register': {
    inOrder: 'token appId appName appBuild appVersion',
    takes: '*',
    answer({ world, person, body }) {
      // A token belongs to one person at a time: registering it again under another person moves
      // it.
      world.phones[body.token] = person.key
    },
  },
  'A DELETE /api/v1/auth/devices/{pushToken}': ({ world, person, params }) => {
    // An unknown token and a token of somebody else get the same 404.
    if (world.phones[params.pushToken!] !== person.key) refuse(404, 'Zariadenie sa nenašlo.')
    delete world.phones[params.pushToken!]
  },

  'A GET /api/v1/auth/verifications/pending': ({ person }): { data: PendingVerification[] } => ({
    data: person.confirmations.map(([hash, expire_at]) => ({ hash, expire_at })),
  }),
  'A PUT /api/v1/auth/verifications/{hash}/confirm': settle,
  'A PUT /api/v1/auth/verifications/{hash}/cancel': settle,

  'A GET /api/v1/auth/settings/notification-preferences/{service}': ({ person, params }) => ({
    data: topicsOf(person.topics?.[params.service!]),
  }),
  'A POST /api/v1/auth/settings/notification-preferences/{service}': {
    takes: 'locale topics',
    answer({ person, params, body }) {
      // Replaces the list of this service and keeps those of the other services. The spread also
      // works if nothing was saved before.
      person.topics = { ...person.topics, [params.service!]: body.topics }
    },
  },
  'A POST /api/v1/auth/settings/notification-preferences/{service}/confirm': ({ person, params }) => ({
    type: params.service,
    data: topicsOf(person.topics?.[params.service!]),
  }),
}

/**
 * A function declaration, because the routes above use it before this point is reached.
 */
function settle({ world, person, params }: SignedCall) {
  const waiting = person.confirmations.find(([hash]) => hash === params.hash)
  // An expired confirmation is refused like an unknown one, although the pending list still shows
  // it.
  if (!waiting || Date.parse(waiting[1]) < now(world)) refuse(404, 'Potvrdenie sa nenašlo.')
  person.confirmations = person.confirmations.filter((confirmation) => confirmation !== waiting)
}
