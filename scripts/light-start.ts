import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import type { Settings } from '../src/core/settings-table.ts'

/**
 * The toolkit comes as one module: whatever any screen uses of it would be in the start of the app. Here each component
 * is a module of its own, and travels with the screens that use it.
 */
function toolkit(): Plugin {
  const file = fileURLToPath(import.meta.resolve('@ionic/vue'))
  const alone = /^const (\w+) = .*(?:Container\(|createController\((?!.*true\)))/gm // the rest share a list with IonApp
  return {
    name: 'toolkit',
    apply: 'build',
    enforce: 'pre',
    resolveId: (id) => (id === '@ionic/vue' ? '\0toolkit' : undefined),
    load(id) {
      if (id !== '\0toolkit') return
      const names = Array.from(readFileSync(file, 'utf8').matchAll(alone), ([, name]) => name)
      const missed = ['IonContent', 'IonModal', 'toastController'].filter(
        (oneOfItsKind) => !names.includes(oneOfItsKind),
      )
      if (missed.length) throw new Error(`Not found in ${file}: ${missed.join(', ')}. Is it written in a new way?`)
      const exports = names.map((name) => `export { ${name} } from '${file}?${name}'`)
      return { code: [`export * from '${file}'`, ...exports].join('\n'), moduleSideEffects: false }
    },
  }
}

/** Most keys are their own Slovak text, and a key that no catalog holds is shown as it is; unless it is to be marked. */
const slovakTexts = ({ TRANSLATION_DEBUG }: Settings): Plugin => ({
  name: 'slovak-texts',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (TRANSLATION_DEBUG || !id.endsWith('/locales/sk.json')) return
    const texts = Object.entries(JSON.parse(code))
    return JSON.stringify(Object.fromEntries(texts.filter(([key, text]) => key !== text)))
  },
})

export const lightStart = (settings: Settings) => [toolkit(), slovakTexts(settings)]
