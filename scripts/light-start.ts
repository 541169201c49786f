import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { normalizePath, type Plugin } from 'vite'
import type { Settings } from '../src/core/settings-table.ts'

/**
 * Ionic is published as one file, so the start of the app would load every component that any screen uses. This plugin
 * makes each component a module of its own, which is loaded with the screens that use it.
 */
function toolkit(): Plugin {
  const file = normalizePath(fileURLToPath(import.meta.resolve('@ionic/vue')))
  const separable = /^const (\w+) = .*(?:Container\(|createController\()/gm
  // `modalController` adds the content of a sheet to this list, and IonApp shows it. So they must share it.
  const sheetContents = /^const userComponents = .*/m
  return {
    name: 'toolkit',
    apply: 'build',
    enforce: 'pre',
    resolveId: (id) => (id === '@ionic/vue' ? '\0toolkit' : undefined),
    load(id) {
      if (id !== '\0toolkit') return
      const source = readFileSync(file, 'utf8')
      const names = Array.from(source.matchAll(separable), ([, name]) => name)
      const missing = ['IonContent', 'IonModal', 'toastController'].filter((example) => !names.includes(example))
      if (!sheetContents.test(source)) missing.push('userComponents')
      if (missing.length) throw new Error(`Not found in ${file}: ${missing.join(', ')}. Has its code style changed?`)
      const exports = names.map((name) => `export { ${name} } from ${JSON.stringify(`${file}?${name}`)}`)
      return { code: [`export * from ${JSON.stringify(file)}`, ...exports].join('\n'), moduleSideEffects: false }
    },
    transform(code, id) {
      if (id === file) return `${code}\nexport { userComponents }`
      const shared = `import { userComponents } from ${JSON.stringify(file)}`
      if (id.startsWith(file)) return code.replace(sheetContents, shared)
    },
  }
}

/** Removes the Slovak texts that equal their key: the app shows the key of a missing text, unless it marks such texts. */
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
