import type { Locale, Person } from './people.ts'
import type { World } from './world.ts'

export interface Call {
  world: World
  /** Values of the `{…}` in the address. */
  params: Record<string, string>
  query: URLSearchParams
  body: any
  headers: Record<string, string>
  /** As sent, good or not. */
  token: string | undefined
  locale: Locale
  /** The sandbox's own address, for links in replies. */
  origin: string
  /** Whose token it is, if one came along. */
  person?: Person
}
export type SignedCall = Call & { person: Person }

/** What it gives is the reply's JSON; nothing gives `{"success":true}`. */
type Answer<C> = (call: C) => unknown
interface Strict<C> {
  /** Members that the body may hold, parted by blanks; "*" takes any. Without `takes` and `inOrder` no body is expected. */
  takes?: string
  /** The same, for a body that may also be missing. */
  mayTake?: string
  /** Members that must come in this order. */
  inOrder?: string
  /** Milliseconds, when it takes longer than others. */
  delay?: number
  answer: Answer<C>
}
export type Route<C = SignedCall> = Answer<C> | Strict<C>
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

/**
 * The letter says what must travel with the call:
 * A token and locale; G a token if one is held, and locale; L no token, but locale; N neither; no letter: anything goes.
 */
export type Routes = {
  [address: `A ${Method} /${string}`]: Route
  [address: `${'G ' | 'L ' | 'N ' | ''}${Method} /${string}`]: Route<Call>
}

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`Refused with ${status}`)
  }
}
/** `error`: a text, or texts by field. */
export function refuse(status: number, error: string | Record<string, string[]>): never {
  throw new Refusal(status, { error })
}

/** A reply that is no JSON. */
export class Content {
  constructor(
    readonly type: string,
    readonly data: string | Uint8Array | ReadableStream<Uint8Array>,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

/** `{name}` stands for one segment, `{name...}` for the rest. */
const pattern = (path: string) =>
  new RegExp(`^${path.replace(/\{(\w+)\.{3}\}/g, '(?<$1>.+)').replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}$`)

export function finder(routes: Routes) {
  const table = Object.entries(routes).map(([address, route]) => {
    const [path, method, letter] = address.split(' ').reverse()
    const rules: Strict<SignedCall> = typeof route === 'function' ? { answer: route } : route
    return { path: path!, method, letter, pattern: pattern(path!), ...rules }
  })
  table.sort((a, b) => (a.path < b.path ? -1 : 1)) // "{" comes after all letters, so fixed segments win
  return (method: string, path: string) => {
    for (const route of table) {
      const match = route.method === method && route.pattern.exec(path)
      if (!match) continue
      const params = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)])
      return { ...route, params: Object.fromEntries(params) as Record<string, string> }
    }
  }
}
