import { answer } from './answer.ts'
import { makeWorld } from './world.ts'

interface Options {
  /** The key of the person who is signed in. */
  as?: string
  token?: string
  body?: unknown
}

/**
 * Returns a function that sends requests to a new world, without a network:
 * `call('GET /investment/api/v1/auth/client', { as: 'zuzana' })`.
 */
export function newWorld() {
  const world = makeWorld()
  return function call(address: string, { as, token, body }: Options = {}) {
    const [method, path] = address.split(' ') as [string, string]
    const url = new URL(path, 'http://localhost')
    if (!path.startsWith('/_sandbox')) url.searchParams.append('locale', 'sk')
    const key: string | undefined = as ? call(`POST /_sandbox/people/${as}/token`).body.token : token
    const headers: Record<string, string> = key ? { authorization: `Bearer ${key}` } : {}
    const reply = answer(world, { method, url, headers, body })
    return { ...reply, body: JSON.parse(JSON.stringify(reply.body ?? null)) }
  }
}
