// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { Linter } from 'eslint'
import tseslint from 'typescript-eslint'
import { afterAll, expect, test } from 'vitest'
import { imports } from './import-rules.mjs'

const files = {
  'src/ui/button.ts': '',
  'src/features/money/banks/index.ts': '',
  'src/features/money/amounts.ts': '',
  'src/features/movements/figures.ts': '',
  'src/features/movements/routes.ts': '',
  'src/features/accounts/index.ts': "export * from '../deposit'",
  'src/features/deposit/index.ts': "import '../plan'",
  'src/features/plan/index.ts': "import '../accounts'",
}
const root = mkdtempSync(join(tmpdir(), 'imports-'))
for (const [file, text] of Object.entries(files)) {
  mkdirSync(join(root, dirname(file)), { recursive: true })
  writeFileSync(join(root, file), text)
}
afterAll(() => rmSync(root, { recursive: true }))

const linter = new Linter({ cwd: root })
const config = {
  files: ['**/*.ts'],
  languageOptions: { parser: tseslint.parser as Linter.Parser },
  plugins: { own: { rules: { imports } } },
  rules: { 'own/imports': 'error' as const },
}

test.each([
  [
    'from a folder above',
    'src/ui/button.ts',
    "import '../features/accounts'",
    'src/ui may not import from src/features.',
  ],
  ['from a folder below', 'src/features/accounts/store.ts', "import '../../ui/button'", undefined],
  ['from the tests', 'src/ui/button.ts', "import('../../tests/app')", 'The app may not import from tests.'],
  [
    'of a file that its feature does not export',
    'src/features/home/a.ts',
    "export { a } from '../accounts/store'",
    'Import only what src/features/accounts/index.ts exports.',
  ],
  [
    'from a feature that exports nothing',
    'src/features/home/a.ts',
    "import '../movements/figures'",
    'Import only what src/features/movements/index.ts exports.',
  ],
  [
    'of a type',
    'src/app/a.ts',
    "type A = import('../features/movements/figures').A",
    'Import only what src/features/movements/index.ts exports.',
  ],
  [
    'of a file of a feature inside the same feature',
    'src/features/money/cash/a.ts',
    "import '../banks/store'",
    'Import only what src/features/money/banks/index.ts exports.',
  ],
  ['of what features export', 'src/features/home/a.ts', "import '../accounts'\nimport '../money/banks'", undefined],
  ['from the feature around it', 'src/features/money/banks/a.ts', "import '../amounts'", undefined],
  ['of routes by the router', 'src/app/router.ts', "import '../features/movements/routes'", undefined],
  [
    'that closes a circle',
    'src/features/accounts/index.ts',
    "export * from '../deposit'",
    'Circular import: accounts → deposit → plan → accounts. Move what both need into a folder with its own index.ts.',
  ],
])('an import %s', (_, filename, code, message) => {
  const messages = linter.verify(code, config, { filename: join(root, filename) }).map(({ message }) => message)
  expect(messages).toEqual(message ? [message] : [])
})
