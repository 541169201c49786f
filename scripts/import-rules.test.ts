// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { Linter } from 'eslint'
import tseslint from 'typescript-eslint'
import { afterAll, expect, test } from 'vitest'
import { rooms } from './rooms.mjs'

const house = {
  'src/ui/button.ts': '',
  'src/features/money/banks/index.ts': '',
  'src/features/money/amounts.ts': '',
  'src/features/movements/figures.ts': '',
  'src/features/movements/routes.ts': '',
  'src/features/accounts/index.ts': "export * from '../deposit'",
  'src/features/deposit/index.ts': "import '../plan'",
  'src/features/plan/index.ts': "import '../accounts'",
}
const root = mkdtempSync(join(tmpdir(), 'house-'))
for (const [file, text] of Object.entries(house)) {
  mkdirSync(join(root, dirname(file)), { recursive: true })
  writeFileSync(join(root, file), text)
}
afterAll(() => rmSync(root, { recursive: true }))

const linter = new Linter({ cwd: root })
const config = {
  files: ['**/*.ts'],
  languageOptions: { parser: tseslint.parser as Linter.Parser },
  plugins: { house: { rules: { rooms } } },
  rules: { 'house/rooms': 'error' as const },
}

test.each([
  ['up', 'src/ui/button.ts', "import '../features/accounts'", /above src\/ui/],
  ['down', 'src/features/accounts/store.ts', "import '../../ui/button'", undefined],
  ['to the tests', 'src/ui/button.ts', "import('../../tests/app')", /knows neither/],
  ['into a room that offers nothing', 'src/features/home/a.ts', "import '../movements/figures'", /From outside/],
  ['into such a room for a type', 'src/app/a.ts', "type A = import('../features/movements/figures').A", /From outside/],
  ['past the door of a room', 'src/features/home/a.ts', "export { a } from '../accounts/store'", /From outside/],
  ['into a room in a room', 'src/features/money/cash/a.ts', "import '../banks/store'", /From outside/],
  ['through the door', 'src/features/home/a.ts', "import '../accounts'\nimport '../money/banks'", undefined],
  ['to what the room around it holds', 'src/features/money/banks/a.ts', "import '../amounts'", undefined],
  ['from the router to the screens', 'src/app/router.ts', "import '../features/movements/routes'", undefined],
  [
    'in a circle',
    'src/features/accounts/index.ts',
    "export * from '../deposit'",
    /accounts → deposit → plan → accounts/,
  ],
])('an import %s', (_, filename, code, fault) => {
  const messages = linter.verify(code, config, { filename: join(root, filename) }).map(({ message }) => message)
  expect(messages).toEqual(fault ? [expect.stringMatching(fault)] : [])
})
