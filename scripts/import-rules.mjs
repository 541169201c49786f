import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, extname, join, relative, resolve, sep } from 'node:path'

/** Imports go down this list, never up. */
const floors = ['app', 'features', 'session', 'ui', 'core', 'locales']
const features = join('src', 'features')

const isIn = (path, folder) => path === folder || path.startsWith(folder + sep)

/** Every folder of `src/features` is a room; one inside it has to have screens or an offer of its own. */
function roomOf(path, root) {
  if (!isIn(path, features) || path === features) return
  const isRoom =
    (dirname(path) === features && !extname(path)) ||
    ['index.ts', 'routes.ts'].some((file) => existsSync(join(root, path, file)))
  return isRoom ? path : roomOf(dirname(path), root)
}

const targetOf = (file, source) => (source.startsWith('.') ? join(dirname(file), source) : source)

/** Which room uses which others. */
function readHouse(root) {
  const house = new Map()
  for (const name of readdirSync(join(root, features), { recursive: true })) {
    if (!/(?<!\.test)\.(ts|vue)$/.test(name)) continue
    const file = join(features, name)
    const room = roomOf(file, root)
    const used = house.get(room) ?? house.set(room, new Set()).get(room)
    for (const [, source] of readFileSync(join(root, file), 'utf8').matchAll(/(?:from|import) ?\(?'(\.[^']+)'/g)) {
      const other = roomOf(targetOf(file, source), root)
      if (other && !isIn(file, other)) used.add(other)
    }
  }
  return house
}

/** The shortest way from one room to another, by what each uses. */
function wayBetween(start, goal, house) {
  const ways = [[start]]
  const seen = new Set([start])
  for (const way of ways) {
    if (way.at(-1) === goal) return way
    for (const next of house.get(way.at(-1)) ?? []) {
      if (seen.has(next)) continue
      seen.add(next)
      ways.push([...way, next])
    }
  }
}

const houses = new Map()

function fault(file, source, root) {
  const target = targetOf(file, source)
  const [mine, theirs] = [file, target].map((path) => floors.findIndex((floor) => isIn(path, join('src', floor))))
  if (theirs < mine && isIn(target, 'src')) return `${target} stands above src/${floors[mine]}.`
  if (['sandbox', 'tests'].some((folder) => isIn(target, folder))) return 'The app knows neither sandbox nor tests.'

  const [room, other] = [file, target].map((path) => roomOf(path, root))
  if (!other || isIn(file, other)) return
  const isRouter = isIn(file, join('src', 'app')) && target === join(other, 'routes')
  if (target !== other && !isRouter) return `From outside, only what ${other}/index.ts offers may be used.`
  if (!room) return
  if (!houses.has(root)) houses.set(root, readHouse(root))
  const circle = wayBetween(other, room, houses.get(root))
  if (circle) return `A circle of rooms: ${[room, ...circle].map((path) => relative(features, path)).join(' → ')}.`
}

/** Holds what ARCHITECTURE.md says about rooms. */
export const rooms = {
  create(context) {
    const file = relative(context.cwd, resolve(context.filename))
    const check = (node) => {
      const source = (node.source ?? node.argument?.literal ?? node.argument)?.value
      const message = typeof source === 'string' && fault(file, source, context.cwd)
      if (message) context.report({ node, message })
    }
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
      TSImportType: check,
    }
  },
}
