import { isoTime } from '../days.ts'
import { refuse, type Routes } from '../routes.ts'
import { endTokens, nextId, now, push, reset, resetPerson, type World } from '../world.ts'

const clock = (world: World) => ({ now: isoTime(now(world)) })

/** Controls a whole world (clock, settings, faults), and returns its requests and messages. */
export const switches: Routes = {
  'POST /reset': ({ world, body }) => {
    if (body.person) resetPerson(world, body.person)
    else reset(world)
  },

  'GET /clock': ({ world }) => clock(world),
  'PUT /clock': ({ world, body }) => {
    if (body.advance_seconds) world.ahead += body.advance_seconds * 1000
    else world.ahead = body.now ? Date.parse(body.now) - Date.now() : 0
    return clock(world)
  },
  'PUT /settings': ({ world, body }) => Object.assign(world.settings, body),
  'PUT /maintenance': ({ world, body }) => {
    world.maintenance = body.on ?? world.maintenance
    return { on: world.maintenance }
  },
  'PUT /translations': ({ world, body }) => {
    world.translations = body
  },

  'GET /messages': ({ world, query }) => {
    const to = query.get('to')?.replace(/^ /, '+') // in an address, "+" means a space
    return world.messages.filter((message) => !to || message.to === to).reverse()
  },
  'GET /requests': ({ world }) => world.requests,
  'DELETE /requests': ({ world }) => {
    world.requests = []
  },

  'GET /faults': ({ world }) => world.faults,
  'POST /faults': ({ world, body }) => {
    const id = `f${nextId(world)}`
    world.faults.push({ ...body, id })
    return { id }
  },
  'DELETE /faults': ({ world }) => {
    world.faults = []
  },
  'DELETE /faults/{id}': ({ world, params }) => {
    world.faults = world.faults.filter(({ id }) => id !== params.id)
  },

  'POST /tokens/expire': ({ world, body }) => {
    if (body.end) return endTokens(world, body.person)
    for (const token of Object.values(world.tokens)) if (!body.person || token.person === body.person) token.made = 0
  },

  'POST /pushes': ({ world, body }) => {
    const { person, ...message } = body
    if (person && !world.people.some(({ key }) => key === person)) refuse(404, 'Osoba sa nenašla.')
    return { phones: push(world, { data: {}, ...message }, person) }
  },
}
