/*
 * Compares source texts, without rendering anything, to keep the widget page complete.
 */
import { expect, it } from 'vitest'
import { sources } from './sources'

const pages = Object.values(
  import.meta.glob<string>('./*.vue', { query: '?raw', import: 'default', eager: true }),
).join()
const screens = Object.values(
  import.meta.glob<string>('../../src/{app,features}/**/*.vue', { query: '?raw', import: 'default', eager: true }),
).join()
/**
 * '../../src/ui/Icon.vue' becomes 'Icon'.
 */
const nameOf = (file: string) => file.split('/').at(-1)!.slice(0, -4)
/** Widgets without states, and parts of other widgets. */
const seenElsewhere = ['Icon', 'BelowTheFold', 'OptionList', 'AChooseMonthAndYearModal']

it('the widget page shows every widget that screens use, and each file starts with a description', () => {
  // The slash and the closing quote make the whole name count: an import of `IconButton.vue` is no
  // use of `Button`.
  const isUsed = (file: string) => screens.includes(`/${nameOf(file)}.vue'`) && !seenElsewhere.includes(nameOf(file))
  const used = Object.entries(sources).filter(([file]) => isUsed(file))
  // Compares lists of files instead of a boolean, so a failure names the files.
  expect(used.filter(([file]) => !pages.includes(`<Piece name="${nameOf(file)}"`)).map(([file]) => file)).toEqual([])
  expect(used.filter(([, source]) => !/<script setup.*>\n\/\/ /.test(source)).map(([file]) => file)).toEqual([])
})
