import type { Locale, Person } from './people.ts'
import type { World } from './world.ts'

export interface Call {
  world: World
  /** The values of the `{…}` in the address. */
  params: Record<string, string>
  query: URLSearchParams
  body: any
  headers: Record<string, string>
  /** As it was sent, valid or not. */
  token: string | undefined
  locale: Locale
  /** The address of the sandbox, for links in responses. */
  origin: string
  /** The owner of the token, if there is one. */
  person?: Person
}
export type SignedCall = Call & { person: Person }

/** Returns the body of the response. Without a value it is `{"success":true}`. */
type Answer<C> = (call: C) => unknown
interface Strict<C> {
  /** Fields that the body may contain, separated by spaces. "*" allows all. */
  takes?: string
  /** The same for an optional body. */
  mayTake?: string
  /** Fields that must be in this order. */
  inOrder?: string
  /** In milliseconds, if this response is slower than others. */
  delay?: number
  answer: Answer<C>
}
export type Route<C = SignedCall> = Answer<C> | Strict<C>
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

/**
 * The letter says what the request must contain: A = token and locale, G = locale, and a token if the app has one,
 * L = only the locale, N = neither. Without a letter, nothing is checked.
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
/** Sends an error response. `error` is a text, or texts by field. */
export function refuse(status: number, error: string | Record<string, string[]>): never {
  throw new Refusal(status, { error })
}

/** A response that is not JSON. */
export class Content {
  constructor(
    readonly type: string,
    readonly data: string | Uint8Array | ReadableStream<Uint8Array>,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

/** `{name}` matches one segment of the path, `{name...}` matches the rest. */
const pattern = (path: string) =>
  new RegExp(`^${path.replace(/\{(\w+)\.{3}\}/g, '(?<$1>.+)').replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}$`)

export function finder(routes: Routes) {
  const table = Object.entries(routes).map(([address, route]) => {
    const [path, method, letter] = address.split(' ').reverse()
    const rules: Strict<SignedCall> = typeof route === 'function' ? { answer: route } : route
    return { path: path!, method, letter, pattern: pattern(path!), ...rules }
  })
  table.sort((a, b) => (a.path < b.path ? -1 : 1)) // "{" comes after all letters, so fixed segments come first
  return (method: string, path: string) => {
    for (const route of table) {
      const match = route.method === method && route.pattern.exec(path)
      if (!match) continue
      const params = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)])
      return { ...route, params: Object.fromEntries(params) as Record<string, string> }
    }
  }
}
