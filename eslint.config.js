/*
 * Decides which mistakes the linter reports in which files. The exported array is a flat ESLint
 * configuration: its entries apply in order, and if two entries match a file and set the same
 * rule, the options of the later one replace those of the earlier one. `loadedAtStart` builds a
 * whole entry for a group of files, while `noAddresses` holds only selectors, which two entries
 * spread into their own options. Several entries are limited to a folder, so the place of a file
 * decides what it may import or write.
 */
import vue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'
import { imports } from './scripts/import-rules.mjs'

/** `files` are loaded when the app starts. So they may import what matches `regex` only with `import()`. */
const loadedAtStart = (files, regex) => ({
  files,
  ignores: ['src/app/behind-first-screen.ts', 'src/app/frame/ActionEntries.vue', '**/*.test.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      { patterns: [{ regex, allowTypeImports: true, message: 'Load this where it is needed, with import().' }] },
    ],
  },
})

/** TypeScript checks the names of screens, but not their addresses. */
const noAddresses = [
  "CallExpression[callee.object.name='router'][callee.property.name=/^(push|replace)$/] > Literal.arguments",
  "CallExpression[callee.object.name='router'][callee.property.name=/^(push|replace)$/] > * > Property[key.name='path']",
].map((selector) => ({ selector, message: 'Use the name of the screen. Its address is not type-checked.' }))

/**
 * The entry for routes.ts repeats `noAddresses` because its `no-restricted-syntax` replaces the
 * options of the entry before it. Without the repetition, route files could use addresses again.
 * The ban on `useQuery` and the bans of `loadedAtStart` belong to two differently named rules, so
 * a Vue file in src/app keeps both. The last pattern reports relative imports outside core,
 * session, ui and guards: in a routes.ts, './Screen.vue' needs `import()`, while
 * '../../core/device.ts' and './guards' pass.
 */
export default [
  { ignores: ['dist', 'node_modules', 'test-results', 'playwright-report', 'ios', 'android'] },
  ...tseslint.configs.recommended,
  ...vue.configs['flat/recommended'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: tseslint.parser } } },
  {
    rules: {
      'no-undef': 'off', // the compiler checks this
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-explicit-any': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/no-deprecated-slot-attribute': 'off', // Ionic uses the native `slot` attribute
      'vue/no-setup-props-reactivity-loss': 'error', // use `initial` from src/ui/initial.ts
      'vue/no-mutating-props': ['error', { shallowOnly: true }], // inputs write to field.$model
      'vue/require-default-prop': 'off',
      'vue/one-component-per-file': 'off',
      // the formatter decides these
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
    files: ['**/*.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { '@typescript-eslint/no-floating-promises': 'error' }, // write `void` if nothing has to wait for the promise
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'src/core/device.ts'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...['localStorage', 'sessionStorage'].map((name) => ({
          name,
          message: 'Use pageStorage from src/core/device.ts.',
        })),
      ],
    },
  },
  {
    files: ['src/**/*.vue'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: '@tanstack/vue-query',
          importNames: ['useQuery'],
          message: "Put the query into the feature's queries.ts.",
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    plugins: { own: { rules: { imports } } },
    rules: { 'own/imports': 'error' },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...noAddresses] },
  },
  {
    files: ['src/features/**/routes.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...noAddresses,
        {
          selector: "Property[key.name='beforeEnter'] :function",
          message: 'Put the guard into guards.ts, as a `Guard`. Here the names of its screens are not type-checked.',
        },
      ],
    },
  },
  loadedAtStart(['src/main.ts', 'src/app/**/*.{ts,vue}'], '/features/'),
  loadedAtStart(['src/features/**/{routes,guards}.ts'], '^[.](?!.*/(core|session|ui)/)(?!.*/guards$)'),
]
