import { randomInt, randomUUID } from 'node:crypto'
import { dayOf, isoTime, type Day } from './days.ts'
import type { BankVisit } from './finance/banks.ts'
import { fullPhone, seedPeople, completePerson, type HeldOnboarding, type Person } from './people.ts'
import { refuse } from './routes.ts'
import seedFile from './seed.json' with { type: 'json' }
import { sentTranslations } from './texts.ts'

/** All data of both servers. Each test has its own world. */
export interface World {
  /** How far the world's clock is ahead of the real time, in milliseconds. */
  ahead: number
  /** The day of the last request. */
  day: Day
  settings: { latency: number; codes: 'fixed' | 'random'; token_minutes: number }
  maintenance: boolean
  translations: typeof sentTranslations
  people: Person[]
  /** Onboardings of guests. */
  guests: HeldOnboarding[]
  connections: HeldConnection[]
  tokens: Record<string, Token>
  /** Codes that were sent but not used yet, by person, purpose and kind. */
  codes: Record<string, string>
  messages: Message[]
  requests: LoggedRequest[]
  faults: Fault[]
  /** The person who last signed in on a phone, by its push token. */
  phones: Record<string, string>
  /** Phones that are connected now. A reset keeps them. */
  listeners: Set<{ token: string; show: (push: Push) => void }>
  bankVisits: BankVisit[]
  /** Booked half-hours for calls: "2026-01-06 09:30". */
  bookedCalls: string[]
  usedGifts: string[]
  lastId: number
}
export interface HeldConnection {
  id: number
  host: string
  guest?: string
  guest_email?: string
  state: 'accepted' | 'pending'
  deposit_consent: boolean
  relation: string
}
interface Token {
  person: string
  made: number
  /** The SMS code is still missing: only the two 2fa requests are allowed. */
  half: boolean
}
export interface Message {
  at: string
  to: string
  kind: 'sms' | 'email'
  purpose: string
  code?: string
  text: string
  picture?: string
}
export interface LoggedRequest {
  at: string
  service: string
  method: string
  path: string
  query: Record<string, string | string[]>
  headers: Record<string, string>
  body: unknown
  /** null: there was no response */
  status: number | null
  notes: string[]
}
export interface Fault {
  id: string
  method?: string
  path?: string
  skip?: number
  times?: number
  delay?: number
  status?: number
  body?: unknown
  kind?: 'silent' | 'drop' | 'malformed' | 'empty'
  apply?: boolean
}
export interface Push {
  title?: string
  body?: string
  data: Record<string, unknown>
  /** Only phones that have subscribed to this topic show the push. */
  topic?: string
}

export const now = (world: World) => Date.now() + world.ahead

const seedConnections = () => structuredClone(seedFile.connections) as HeldConnection[]

export const makeWorld = (listeners: World['listeners'] = new Set()) => reset({ ahead: 0, listeners } as World)

/** Restores the data of the seed. Keeps the clock and the connected phones. */
export function reset(world: World) {
  return Object.assign(world, {
    day: dayOf(now(world)),
    settings: { latency: 150, codes: 'fixed', token_minutes: 60 },
    maintenance: false,
    translations: sentTranslations,
    people: seedPeople.map((person) => completePerson(person, now(world))),
    guests: [],
    connections: seedConnections(),
    tokens: {},
    codes: {},
    messages: [],
    requests: [],
    faults: [],
    phones: {},
    bankVisits: [],
    bookedCalls: [],
    usedGifts: [],
    lastId: 0,
  } satisfies Omit<World, 'ahead' | 'listeners'>)
}
export function resetPerson(world: World, key: string) {
  const theirs = ({ host, guest }: HeldConnection) => host === key || guest === key
  const seed = seedPeople.find((person) => person.key === key)
  if (!seed) refuse(404, 'Osoba sa nenašla.')
  const fresh = completePerson(seed, now(world))
  world.people = world.people.some((person) => person.key === key)
    ? world.people.map((person) => (person.key === key ? fresh : person))
    : [...world.people, fresh] // was deleted
  world.connections = [...world.connections.filter((c) => !theirs(c)), ...seedConnections().filter(theirs)]
  endTokens(world, key)
}

export const nextId = (world: World) => ++world.lastId

// Tokens

export function openSession(world: World, person: Person, half = false) {
  const token = `t-${randomUUID()}`
  world.tokens[token] = { person: person.key, made: now(world), half }
  return token
}
/** Returns the session of a token, also of an expired one, which can still be renewed. Refuses an unknown token. */
export function sessionOf(world: World, token = '') {
  const session = world.tokens[token]
  const person = world.people.find(({ key }) => key === session?.person)
  if (!session || !person) signInFirst()
  return { session, person, expired: now(world) - session.made >= world.settings.token_minutes * 60_000 }
}
export function signInFirst(): never {
  refuse(401, 'Neplatné prihlásenie.')
}
export function endTokens(world: World, key?: string) {
  for (const [token, { person }] of Object.entries(world.tokens)) if (!key || person === key) delete world.tokens[token]
}

// Messages and codes

export function send(world: World, message: Omit<Message, 'at'>) {
  world.messages.push({ at: isoTime(now(world)), ...message })
}

/** Sends a new code. The previous one is no longer valid. */
export function sendCode(world: World, person: Person, purpose: string, kind: Message['kind']) {
  const digits = world.settings.codes === 'random' ? String(randomInt(10_000)).padStart(4, '0') : null
  const code = digits ?? (kind === 'sms' ? '1234' : '5678')
  world.codes[`${person.key} ${purpose} ${kind}`] = code
  const to = (kind === 'sms' && fullPhone(person)) || person.profile.email
  send(world, { to, kind, purpose, code, text: `Váš kód je ${code}.` })
}

/** Refuses the request unless all codes that were sent for this purpose are right. Each code works only once. */
export function useCodes(world: World, person: Person, purpose: string, typed: { sms?: unknown; email?: unknown }) {
  const sent = (['sms', 'email'] as const).filter((kind) => world.codes[`${person.key} ${purpose} ${kind}`])
  const right = sent.every((kind) => world.codes[`${person.key} ${purpose} ${kind}`] === typed[kind])
  if (!sent.length || !right) refuse(422, 'Nesprávny kód.')
  for (const kind of sent) delete world.codes[`${person.key} ${purpose} ${kind}`]
}

/** Sends a push to all phones, or to those of one person. Returns the number of phones. */
export function push(world: World, message: Push, person?: string) {
  const phones = [...world.listeners].filter(({ token }) => !person || world.phones[token] === person)
  for (const { show } of phones) show(message)
  return phones.length
}
