import vue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'
import { rooms } from './scripts/rooms.mjs'

/** These files are in the start of the app, which must not grow with every screen: what `regex` fits comes later. */
const inStart = (files, regex) => ({
  files,
  ignores: ['src/app/behind-first-screen.ts', 'src/app/frame/ActionEntries.vue', '**/*.test.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      { patterns: [{ regex, allowTypeImports: true, message: 'Load it where it is needed, with import().' }] },
    ],
  },
})

/** Names of screens are checked, addresses are not. */
const byName = [
  "CallExpression[callee.object.name='router'][callee.property.name=/^(push|replace)$/] > Literal.arguments",
  "CallExpression[callee.object.name='router'][callee.property.name=/^(push|replace)$/] > * > Property[key.name='path']",
].map((selector) => ({ selector, message: 'Name the screen: nobody checks an address.' }))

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
      'vue/no-setup-props-reactivity-loss': 'error', // see src/ui/initial.ts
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
  {
    files: ['src/**/*.vue'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: '@tanstack/vue-query', importNames: ['useQuery'], message: "It stands in the room's queries.ts." },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    plugins: { house: { rules: { rooms } } },
    rules: { 'house/rooms': 'error' },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...byName] },
  },
  {
    files: ['src/features/**/routes.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...byName,
        {
          selector: "Property[key.name='beforeEnter'] :function",
          message: 'A guard stands in a file of its own, as `Guard`: here nobody checks the screens that it names.',
        },
      ],
    },
  },
  inStart(['src/main.ts', 'src/app/**/*.{ts,vue}'], '/features/'),
  inStart(['src/features/**/{routes,guards}.ts'], '^[.](?!.*/(core|session|ui)/)(?!.*/guards$)'),
]
