import { createPinia, setActivePinia } from 'pinia'
import { afterEach, expect, test } from 'vitest'
import { queryClient } from '../../../core/query'
import type { Language } from '../../../core/languages'
import { setLanguage } from '../../../core/texts'
import { categoryName } from './category'
import { categoryMapper } from './mapper'
import { getIconUrl } from './pictures'

setActivePinia(createPinia())
queryClient.setQueryData(
  ['pfmCategories'],
  [
    { catId: 512, catKey: 'Trh', catName: 'Trh', parentCatId: 20, parentCat: { catId: 20, catKey: 'Food' } },
    { catId: 600, catKey: 'Včely', catName: 'Včely', parentCatId: 50, parentCat: { catId: 50, catKey: 'Leisure' } },
  ],
)
afterEach(() => setLanguage('sk'))

test.each<[Language, id: number | string | null, name: string | undefined]>([
  ['sk', 0, 'Žiadna kategória'],
  ['sk', null, 'Žiadna kategória'],
  ['sk', '21', 'Potraviny'],
  ['sk', 72, 'Indexové fondy ETF'],
  ['en', 72, 'ETF index funds'],
  ['hu', 72, 'ETF indexalapok'],
  ['cs', 40, 'Prázdniny'],
  ['en', 110, 'Incomes'],
  ['pl', 80, 'Finansowe'],
  ['hr', 96, 'Dobročinstvo'],
  ['en', 512, 'Trh'],
  ['sk', 600, 'Včely'],
  ['sk', 131, undefined],
])('in %s the category %s is called %s', async (language, id, name) => {
  await setLanguage(language)
  expect(categoryMapper.getNameByIdAndLang(id)).toBe(name)
})

test.each([
  [0, 'No category', '#D7D7D7', 'NoCategory'],
  ['21', 'Food', '#F2B56B', 'Food'],
  [96, 'Financial', '#12CBB4', 'Financial'],
  [97, 'Shopping', '#F26F57', 'Shopping'],
  [115, 'Incomes', '#B1F0DF', 'Income'],
  [512, 'No category', '#D7D7D7', 'Food'],
  [5, 'No category', '#D7D7D7', 'NoCategory'],
  [120, 'No category', '#D7D7D7', 'NoCategory'],
])('category %s: %s, %s, picture %s', (id, key, color, picture) => {
  expect(categoryMapper.mapCatIdToCatKey(id)).toEqual({ key, color })
  expect(categoryMapper.mapCatIdToString(id)).toBe(picture)
})

test.each<[Language, name: string]>([
  ['sk', 'Ostatné Zdravie'],
  ['hr', 'Ostalo Zdravlje'],
  ['hu', 'Egyéb egészségügyi kiadás'],
])('in %s a payment and the analysis use the same name for a category', async (language, name) => {
  await setLanguage(language)
  expect(categoryName({ catId: 69, catKey: 'Other Healt exp' })).toBe(name)
  expect(categoryMapper.getNameByIdAndLang(69)).toBe(name)
})

test.each([
  ['Food', 'Food'],
  ['No category', 'No category'],
  ['food', 'NoCategory'],
  [undefined, 'NoCategory'],
])('the picture of %s is %s.svg', (name, file) => {
  expect(decodeURI(getIconUrl(name))).toMatch(new RegExp(`/${file}\\.svg`))
})
