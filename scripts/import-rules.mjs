import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, extname, join, relative, resolve, sep } from 'node:path'

/** A folder may import from those after it in this list, never from those before it. */
const layers = ['app', 'features', 'session', 'ui', 'core', 'locales']
const features = join('src', 'features')

const isIn = (path, folder) => path === folder || path.startsWith(folder + sep)

/** Returns the feature that `path` belongs to. A folder in a feature is a feature, too, if it has one of the files below. */
function featureOf(path, root) {
  if (!isIn(path, features) || path === features) return
  const isFeature =
    (dirname(path) === features && !extname(path)) ||
    ['index.ts', 'routes.ts'].some((file) => existsSync(join(root, path, file)))
  return isFeature ? path : featureOf(dirname(path), root)
}

const targetOf = (file, source) => (source.startsWith('.') ? join(dirname(file), source) : source)

/** Returns for each feature which other features it imports. */
function readImports(root) {
  const imports = new Map()
  for (const name of readdirSync(join(root, features), { recursive: true })) {
    if (!/(?<!\.test)\.(ts|vue)$/.test(name)) continue
    const file = join(features, name)
    const feature = featureOf(file, root)
    const imported = imports.get(feature) ?? imports.set(feature, new Set()).get(feature)
    for (const [, source] of readFileSync(join(root, file), 'utf8').matchAll(/(?:from|import) ?\(?'(\.[^']+)'/g)) {
      const other = featureOf(targetOf(file, source), root)
      if (other && !isIn(file, other)) imported.add(other)
    }
  }
  return imports
}

/** Returns the shortest chain of imports from one feature to another. */
function findChain(start, goal, imports) {
  const chains = [[start]]
  const seen = new Set([start])
  for (const chain of chains) {
    if (chain.at(-1) === goal) return chain
    for (const next of imports.get(chain.at(-1)) ?? []) {
      if (seen.has(next)) continue
      seen.add(next)
      chains.push([...chain, next])
    }
  }
}

const importsByRoot = new Map()

function findFault(file, source, root) {
  const target = targetOf(file, source)
  const [own, other] = [file, target].map((path) => layers.findIndex((layer) => isIn(path, join('src', layer))))
  if (other < own && isIn(target, 'src'))
    return `src/${layers[own]} may not import from ${target.split(sep).slice(0, 2).join('/')}.`
  const outside = ['sandbox', 'tests'].find((folder) => isIn(target, folder))
  if (outside) return `The app may not import from ${outside}.`

  const [feature, imported] = [file, target].map((path) => featureOf(path, root))
  if (!imported || isIn(file, imported)) return
  const isRouter = isIn(file, join('src', 'app')) && target === join(imported, 'routes')
  if (target !== imported && !isRouter) return `Import only what ${imported}/index.ts exports.`
  if (!feature) return
  if (!importsByRoot.has(root)) importsByRoot.set(root, readImports(root))
  const chain = findChain(imported, feature, importsByRoot.get(root))
  if (!chain) return
  const circle = [feature, ...chain].map((path) => relative(features, path)).join(' → ')
  return `Circular import: ${circle}. Move what both need into a folder with its own index.ts.`
}

/** Checks the rules for imports in ARCHITECTURE.md. */
export const imports = {
  create(context) {
    const file = relative(context.cwd, resolve(context.filename))
    const check = (node) => {
      const source = (node.source ?? node.argument?.literal ?? node.argument)?.value
      const message = typeof source === 'string' && findFault(file, source, context.cwd)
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
