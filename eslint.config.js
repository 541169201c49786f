import { existsSync, readdirSync } from 'node:fs'
import { basename, dirname } from 'node:path'
import vue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'

// The rooms of the house: imports go down this list, never up.
const floors = ['app', 'features', 'session', 'ui', 'core', 'locales']
const files = existsSync('src/features') ? readdirSync('src/features', { recursive: true }) : []
const rooms = files.filter((file) => basename(file) === 'index.ts').map((file) => basename(dirname(file)))

const noImport = (path, message) => ({
  message,
  selector: `:matches(ImportDeclaration, ExportNamedDeclaration, ExportAllDeclaration, ImportExpression)[source.value=/${path}/]`,
})
const layers = floors.map((floor, i) => ({
  files: [`src/${floor}/**/*.{ts,vue}`],
  rules: {
    'no-restricted-syntax': [
      'error',
      noImport(`[.][.].(${[...floors.slice(0, i), 'sandbox', 'tests'].join('|')})(?![\\w-])`, `Above src/${floor}.`),
      ...(rooms.length
        ? [noImport(`^[.][.].*[^\\w-](${rooms.join('|')})[^\\w-].`, "Use what the feature's index.ts offers.")]
        : []),
    ],
  },
}))

export default [
  { ignores: ['dist', 'node_modules', 'test-results', 'playwright-report', 'ios', 'android'] },
  ...tseslint.configs.recommended,
  ...vue.configs['flat/recommended'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: tseslint.parser } } },
  {
    rules: {
      'no-undef': 'off', // the compiler knows better
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-explicit-any': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/no-deprecated-slot-attribute': 'off', // Ionic's slots are the platform's own
      'vue/no-mutating-props': ['error', { shallowOnly: true }], // inputs write to field.$model
      'vue/require-default-prop': 'off',
      'vue/one-component-per-file': 'off',
      // the formatter's business
      'vue/max-attributes-per-line': 'off',
      'vue/html-indent': 'off',
      'vue/html-self-closing': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/multiline-html-element-content-newline': 'off',
      'vue/first-attribute-linebreak': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'src/core/device.ts'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...['localStorage', 'sessionStorage'].map((name) => ({ name, message: 'See src/core/remembered.ts.' })),
      ],
    },
  },
  ...layers,
]
