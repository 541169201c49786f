/*
 * Puts the mock servers behind HTTP. A cookie names the world of each request; `answer` computes
 * the reply from that world, and the handler here sends it, or imitates a broken connection.
 * Worlds live in memory and are shared between requests. The route for push events must stay above
 * the catch-all, which would otherwise take its requests.
 */
import { once } from 'node:events'
import { setTimeout as wait } from 'node:timers/promises'
import type { HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { Hono, type Context } from 'hono'
import { getCookie } from 'hono/cookie'
import { cors } from 'hono/cors'
import { streamSSE } from 'hono/streaming'
import { answer } from './answer.ts'
import { dayOf } from './days.ts'
import { Content } from './routes.ts'
import { makeWorld, type Push, type World } from './world.ts'

interface Running {
  world: World
  calledAt: number
}
// a global variable keeps its value when Vite reloads an edited file, so people stay signed in
const worlds: Map<string, Running> = ((globalThis as any).worlds ??= new Map())
const mainWorld = 'main'

function worldOf(name: string) {
  const time = Date.now()
  // Drops worlds without a call for more than 30 minutes. An open event stream counts as use,
  // because its phone is among the listeners. The requested world can be dropped too, and then
  // starts anew below.
  for (const [other, { world, calledAt }] of worlds)
    if (other !== mainWorld && calledAt < time - 30 * 60_000 && !world.listeners.size) worlds.delete(other)
  let world = worlds.get(name)?.world ?? makeWorld()
  // the dates of the seed depend on the current day, so the main world is reset every day
  if (name === mainWorld && dayOf(worlds.get(name)?.calledAt ?? time) < dayOf(time)) world = makeWorld(world.listeners)
  worlds.set(name, { world, calledAt: time })
  return world
}

/** Both servers, and the addresses below /_sandbox/. */
export const servers = new Hono<{ Bindings: HttpBindings }>()

servers.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'] }))
servers.use(async (context, next) => {
  const name = nameOf(context)
  // An empty cookie ends here as well, since `??` in `nameOf` replaces only a missing one.
  if (!/^[a-z\d-]+$/i.test(name)) return context.json({ error: `No name for a world: ${name}` }, 400)
  await next()
})

/** Sends pushes to the simulated phone. */
servers.get('/_sandbox/phones/:pushToken/events', (context) =>
  streamSSE(context, async (stream) => {
    const { listeners } = worldOf(nameOf(context))
    const show = (push: Push) => void stream.writeSSE({ data: JSON.stringify(push) })
    const phone = { token: context.req.param('pushToken'), show }
    listeners.add(phone)
    // The stream closes when this callback returns, so it waits until the phone disconnects.
    await new Promise<void>((resolve) => stream.onAbort(resolve))
    // A listener left behind would keep its world from ever being dropped.
    listeners.delete(phone)
  }),
)

servers.all('*', async (context) => {
  const name = nameOf(context)
  const world = worldOf(name)
  // With 3 messages before the answer and 5 after it, the last 2 are printed, so that SMS codes
  // can be read in the console.
  const sentBefore = world.messages.length
  const { method, url } = context.req
  const headers = context.req.header()
  const reply = answer(world, { method, url: new URL(url), headers, body: await bodyOf(context) })
  for (const { to, text } of world.messages.slice(sentBefore)) console.info(`[${name}] ${to}: ${text}`)

  await wait(reply.delay)
  if (reply.kind === 'silent' || reply.kind === 'drop') {
    // The raw Node response, since Hono itself can neither cut a connection nor leave a request
    // unanswered.
    const { outgoing } = context.env
    if (reply.kind === 'drop') outgoing.destroy()
    else await once(outgoing, 'close') // until the app cancels the request
    return RESPONSE_ALREADY_SENT
  }
  // Valid status and type, but the JSON stops after the colon, so parsing it fails in the app.
  if (reply.kind === 'malformed') return context.body('{"data":', 200, { 'Content-Type': 'application/json' })
  // Only `undefined` means no body. `null` is sent as JSON.
  if (reply.body === undefined) return context.body(null, reply.status as 200)
  if (!(reply.body instanceof Content)) return context.json(reply.body, reply.status as 200)
  const { type, data, status, headers: more } = reply.body
  return context.body(data as string, status as 200, { 'Content-Type': type, ...more })
})

const nameOf = (context: Context) => getCookie(context, 'world') ?? mainWorld

async function bodyOf(context: Context) {
  if (context.req.header('Content-Type')?.startsWith('multipart/form-data')) {
    const parts = Object.entries(await context.req.parseBody())
    // Of an uploaded file, only the name and type are passed on, not the contents.
    const plain = parts.map(([name, part]) => [
      name,
      part instanceof File ? { file: part.name, type: part.type } : part,
    ])
    return Object.fromEntries(plain)
  }
  const text = await context.req.text()
  if (!text) return undefined
  try {
    return JSON.parse(text) as unknown
  } catch {
    // Text that is not JSON is passed on unchanged, so `answer` decides what to do with it.
    return text
  }
}
