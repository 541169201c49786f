import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { queryClient } from '../../../core/query'
import type { CategoryRule } from './records'
import { categoriesWithRules, groupsWithRules, matching, ruleText } from './rules'

const rule = (name: string, id?: number) =>
  ({ name, cat: id && { id, name: String(id), parent_cat_id: Math.floor(id / 10) * 10 } }) as CategoryRule
const rules = [
  rule('Životné poistenie', 85),
  rule('Nájom', 11),
  rule('Nájomné', 11),
  rule('Plyn', 12),
  rule("Nič z McDonald's"),
]

it('groups with the most rules come first, and the search also finds rules without a category', () => {
  setActivePinia(createPinia())
  const groups = [80, 10, 20].map((catId) => ({ catId, catKey: String(catId) }))
  queryClient.setQueryData(
    ['pfmCategories'],
    groups.map((parentCat) => ({ parentCat })),
  )
  expect(groupsWithRules(rules)).toMatchObject([
    { catId: 10, count: 3 },
    { catId: 80, count: 1 },
  ])
  expect(categoriesWithRules(rules, 10)).toEqual([
    { catId: 11, catKey: '11', count: 2 },
    { catId: 12, catKey: '12', count: 1 },
  ])
  expect(matching(rules, 'ZIVOT')).toEqual([rules[0]])
  expect(matching(rules, 'nic')).toEqual([rules[4]])
  expect(matching(rules, 'McDonald’s ')).toEqual([rules[4]])
})

it.each([
  ['MCDONALD’S ', 'KARTA 7731 ', "MCDONALD'S"],
  ['„TRH“', 'KARTA 7731 ', '"TRH"'],
  ['KARTA 7731', 'KARTA 7731 ', 'KARTA 7731 '],
  ['Obed u O’Briena ', 'Obed u O’Briena', 'Obed u O’Briena'],
  ['O’Briena', 'Obed u O’Briena', 'O’Briena'],
])('%j, typed on an iPhone in place of %j, is saved as %j', (typed, original, saved) => {
  expect(ruleText(typed, original)).toBe(saved)
})
