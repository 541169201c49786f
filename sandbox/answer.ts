/*
 * Turns a request to the sandbox into a reply and lets it change the world that is passed in.
 * `answer` splits the address into a service and a path. Requests to the controls go straight to
 * `reply`; others are logged first and may meet a fault. `reply` finds the route, notes mistakes,
 * finds the person and the language, and runs the route. Whatever is thrown on the way becomes an
 * error response. The log entry is stored before all this and shares the `notes` array, so its
 * notes and status are filled in later.
 */
import { VALID_LANGUAGES } from '../src/core/languages.ts'
import { development } from './development/index.ts'
import { finance } from './finance/index.ts'
import { storeNetWorth } from './finance/networth.ts'
import { investment } from './investment/index.ts'
import { isoTime } from './days.ts'
import type { Locale } from './people.ts'
import { finder, Refusal, refuse, type Call } from './routes.ts'
import { now, sessionOf, signInFirst, type Fault, type LoggedRequest, type World } from './world.ts'

interface Incoming {
  method: string
  url: URL
  headers: Record<string, string>
  body?: unknown
}
export interface Reply {
  status: number
  body?: unknown
  /** In milliseconds. */
  delay: number
  /** How the response fails, if it does. */
  kind?: Fault['kind']
}

const services = { investment: finder(investment), finance: finder(finance), _sandbox: finder(development) }
type Found = NonNullable<ReturnType<(typeof services)['investment']>>

/** Handles a request to the sandbox: changes the world and returns the response. */
export function answer(world: World, incoming: Incoming): Reply {
  storeNetWorth(world)
  const [, service, ...rest] = incoming.url.pathname.split('/') as ['', keyof typeof services, ...string[]]
  const path = `/${rest.join('/')}`
  if (service === '_sandbox') return { ...reply(world, service, path, incoming, []), delay: 0 }

  const notes: string[] = []
  const request: LoggedRequest = {
    at: isoTime(now(world)),
    service,
    method: incoming.method,
    path,
    query: queryOf(incoming.url.searchParams),
    headers: incoming.headers,
    body: incoming.body,
    status: null,
    notes,
  }
  world.requests.push(request)

  const fault = takeFault(world, incoming.method, path)
  // A fault that sets only a delay is not fake: the real response is sent, just later. A fake one
  // without `apply` skips `reply`, so the world stays unchanged.
  const isFake = fault && (fault.status ?? fault.body ?? fault.kind) !== undefined
  const real = isFake && !fault.apply ? null : reply(world, service, path, incoming, notes)
  // The order matters: the fake fields overwrite the real ones even where they are undefined, so
  // no real body remains in a dropped response. The delay comes from the fault, then the route,
  // then the world.
  const result = {
    ...real!,
    ...(isFake && fakeResponse(fault)),
    delay: fault?.delay ?? real?.delay ?? world.settings.latency,
  }
  // The client receives no status in these two cases, so the log has none either.
  request.status = result.kind === 'silent' || result.kind === 'drop' ? null : result.status
  return result
}

function fakeResponse({ status = 200, body, kind }: Fault) {
  return { status: kind ? 200 : status, body: kind ? undefined : body, kind }
}

function reply(
  world: World,
  service: keyof typeof services,
  path: string,
  incoming: Incoming,
  notes: string[],
): Omit<Reply, 'delay'> & { delay?: number } {
  try {
    const { method, url, headers, body } = incoming
    if (service === 'investment' && world.maintenance) {
      // the maintenance screen sends this request to find out if the server is back
      if (path === '/api/v1/blog/posts' && url.searchParams.get('per_page') === '1')
        return { status: 200, body: { data: null } }
      refuse(503, 'Služba je dočasne nedostupná z dôvodu údržby.')
    }
    const route = services[service](method, path)
    if (!route) {
      const other = service === 'investment' ? 'finance' : 'investment'
      notes.push(services[other](method, path) ? `the ${other} server answers this` : 'unknown address')
      refuse(404, 'Neznáma adresa.')
    }
    const call: Call = {
      world,
      params: route.params,
      query: url.searchParams,
      body: body ?? {},
      headers,
      token: /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1],
      locale: url.searchParams.get('locale') as Locale,
      origin: url.origin,
    }
    // Mistakes are noted before the sign-in check, which may throw. So a request that ends with
    // 401 still has its notes in the log.
    if (service !== '_sandbox') notes.push(...findMistakes(call, route, body))
    // 'G' works without a person, but if a token is sent, it has to be valid. The person must be
    // known before the next line, which falls back to the language of the profile and then to
    // Slovak.
    if (route.letter === 'A' || (route.letter === 'G' && call.token)) call.person = signedIn(call)
    if (!VALID_LANGUAGES.includes(call.locale)) call.locale = call.person?.profile.locale ?? 'sk'
    return { status: 200, body: route.answer(call as Required<Call>) ?? { success: true }, delay: route.delay }
  } catch (failure) {
    if (failure instanceof Refusal) return { status: failure.status, body: failure.body }
    console.error(failure)
    return { status: 500, body: { error: `Chyba sandboxu: ${(failure as Error).message}` } }
  }
}

function signedIn({ world, token }: Call) {
  const { session, person, expired } = sessionOf(world, token)
  if (session.half || expired) signInFirst()
  return person
}

/** Returns the mistakes in a request. They are only noted: the request still gets a normal response. */
function findMistakes({ token, query }: Call, { letter, takes, mayTake, inOrder }: Found, body: unknown) {
  const notes: string[] = []
  if (letter === 'A' && !token) notes.push('token missing')
  if ((letter === 'L' || letter === 'N') && token) notes.push('token not expected')
  if (letter === 'N' && query.has('locale')) notes.push('locale not expected')
  if (letter && letter !== 'N' && !VALID_LANGUAGES.includes(query.get('locale') as Locale)) notes.push('locale missing')
  // An optional body may be missing without a note. A route that declares no fields at all expects
  // no body, so even `{}` is noted.
  if (mayTake && body === undefined) return notes
  if ((takes ?? mayTake ?? inOrder) === undefined) return body === undefined ? notes : [...notes, 'no body expected']
  if (typeof body !== 'object' || body === null) return [...notes, 'body missing']

  const order = inOrder?.split(' ') ?? []
  const known = [...order, ...((takes ?? mayTake)?.split(' ') ?? [])]
  const members = Object.keys(body)
  const unknown = members.filter((member) => takes !== '*' && !known.includes(member))
  if (unknown.length) notes.push(`unknown fields: ${unknown.join(', ')}`)
  const ordered = members.filter((member) => order.includes(member))
  // Compares neighbours only, and only fields with a fixed position. If the order is `a b c`, the
  // body `{ c, x, a }` is noted because `a` follows `c`; `x` plays no part.
  if (ordered.some((member, i) => i && order.indexOf(member) < order.indexOf(ordered[i - 1]!)))
    notes.push(`fields out of order: ${ordered.join(', ')}`)
  return notes
}

function queryOf(query: URLSearchParams) {
  const names = [...new Set(query.keys())].map((name) => [name, query.getAll(name)] as const)
  return Object.fromEntries(names.map(([name, values]) => [name, values.length > 1 ? values : values[0]!]))
}

/** Returns the first fault that matches the request, and counts its use. */
function takeFault(world: World, method: string, path: string) {
  const fits = (fault: Fault) =>
    (!fault.method || fault.method === method) && (!fault.path || pathPattern(fault.path).test(path))
  // A skipped request uses up one `skip` and goes on to the next matching fault. A fault without
  // `times` works without limit, and one that has reached 0 stays in the list but no longer
  // applies.
  for (const fault of world.faults.filter(fits)) {
    if (fault.skip) fault.skip--
    else if (fault.times !== 0) {
      if (fault.times) fault.times--
      return fault
    }
  }
}
/** "*" matches one segment of the path, "**" at the end matches the rest. */
function pathPattern(path: string) {
  const plain = path.replace(/[.+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(`^${plain.replace(/\*\*$/, '.*').replace(/(?<!\.)\*/g, '[^/]+')}$`)
}
