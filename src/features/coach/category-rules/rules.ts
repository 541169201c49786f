import { _normalize, straightQuotes } from '../../../core/texts'
import { type CategoryGroup, useCategoriesStore } from '../categories'
import type { CategoryRule } from './records'

/** Rules whose text contains the typed text. Ignores accents and capital letters. */
export function matching(rules: CategoryRule[], typed: string) {
  const wanted = _normalize(typed.trim())
  return wanted ? rules.filter(({ name }) => _normalize(name).includes(wanted)) : rules
}

/**
 * The text to save in a rule. iPhones add a space after a suggested word, and type curly quotes, which no bank writes. The
 * `original` text and its parts keep theirs, because payments can have exactly this name.
 */
export function ruleText(typed: string, original: string) {
  const text = typed.trim()
  if (text === original.trim()) return original
  return original.includes(text) ? text : straightQuotes(text)
}

/** Adds the number of rules to each group or category, highest first. Leaves out those without rules. */
function counted<Thing extends { catId: number }>(things: Thing[], pointedAt: (number | undefined)[]) {
  const count = (catId: number) => pointedAt.filter((id) => id === catId).length
  return things
    .map((thing) => ({ ...thing, count: count(thing.catId) }))
    .filter((thing) => thing.count)
    .sort((a, b) => b.count - a.count)
}
export const groupsWithRules = (rules: CategoryRule[]) =>
  counted(
    useCategoriesStore().getParentCategories,
    rules.map(({ cat }) => cat?.parent_cat_id),
  )
/** The categories of a group that have rules. */
export function categoriesWithRules(rules: CategoryRule[], group: number) {
  const cats = rules.flatMap(({ cat }) => (cat?.parent_cat_id === group ? [cat] : []))
  const once = new Map(cats.map(({ id, name }): [number, CategoryGroup] => [id, { catId: id, catKey: name }]))
  return counted(
    [...once.values()],
    cats.map(({ id }) => id),
  )
}
