import { language, t, type Language } from '../../../core/texts'
import { categories, groups } from './names'
import { useCategoriesStore } from './store'

type Names<Field extends string> = Record<`${Field}${Uppercase<Language>}`, string>
export interface CategoryRow extends Names<'catName'>, Names<'parentCatName'> {
  catId: number
  catKey: string
  parentCatId: number
}

/** The group of a built-in category. 0 for all other ids. */
function groupOf(id: number) {
  if (id === 96) return 80
  return id >= 10 && id < 120 ? Math.floor(id / 10) * 10 : 0
}

/** Hungarian and Romanian use the English names. */
function named<Field extends string>(field: Field, en: string, [sk, pl, cs, hr]: [string, string, string, string]) {
  const names: Record<Language, string> = { sk, en, pl, cs, hr, hu: en, ro: en }
  return Object.fromEntries(
    Object.entries(names).map(([code, name]) => [field + code.toUpperCase(), name]),
  ) as Names<Field>
}

/** English names that differ from the key. Some keys have spelling mistakes that must stay. */
const englishNames: Record<number, string> = {
  41: 'Accommodation',
  64: 'Wellness, beauty',
  69: 'Other Health exp',
  72: 'Index funds ETF',
  102: 'Schoolbooks, supplies',
  104: 'Pocket money',
}

const allCategoriesData = categories.map(([catId, catKey, ...names]): CategoryRow => {
  const parentCatId = groupOf(catId)
  const [, group, ...groupNames] = groups[parentCatId]!
  return {
    catId,
    catKey,
    parentCatId,
    ...named('catName', englishNames[catId] ?? catKey, names),
    ...named('parentCatName', group, groupNames),
  }
})

export const CategoryMapperHelper = {
  allCategoriesData,
  /** Undefined for groups and for the client's own categories. */
  mapCatNameByCatId: (id: number | string) => allCategoriesData.find(({ catId }) => catId === Number(id)),
}

const customCategory = (id: number) => useCategoriesStore().allCategories.find(({ catId }) => catId === id)

/** Name, colour and picture of a category. The id can be text. */
export const categoryMapper = {
  /** Undefined if the id is unknown. */
  getNameByIdAndLang(id: number | string | null) {
    const catId = Number(id)
    if (!catId) return t('Žiadna kategória')
    const locale = language().toUpperCase() as Uppercase<Language>
    const ofGroup = allCategoriesData.find(({ parentCatId }) => parentCatId === catId)?.[`parentCatName${locale}`]
    const builtIn = CategoryMapperHelper.mapCatNameByCatId(catId)?.[`catName${locale}`]
    return ofGroup ?? builtIn ?? customCategory(catId)?.catName
  },

  mapCatIdToCatKey(id: number | string) {
    const [color, key] = groups[groupOf(Number(id))] ?? ['#D7D7D7', 'No category']
    return { key, color }
  },

  /** The client's own categories are grey, but have the picture of their group. */
  mapCatIdToColor: (id: number | string) => categoryMapper.mapCatIdToCatKey(id).color,

  /** The name of the picture, for `getIconUrl`. */
  mapCatIdToString(id: number | string) {
    const group = groupOf(Number(id)) || groupOf(customCategory(Number(id))?.parentCat.catId ?? 0)
    return group === 110 ? 'Income' : (groups[group]?.[1] ?? 'NoCategory')
  },
}
