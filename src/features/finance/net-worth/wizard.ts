import type { LocationQuery } from 'vue-router'
import { language } from '../../../core/texts'
import { kindsOf } from './fields'
import { assetCodeCategories, liabilityCodeCategories } from './options'
import type { AssetLiabilityDraft, NetWorthOption } from './records'

/** What has been chosen on the way to the form: the side, then the category, then what lies below it. */
type Choices = AssetLiabilityDraft

/** The choices travel in the address: whoever goes back changes nothing. */
export const wizardQuery = (choices: Choices, isCatEdit: boolean) => ({
  catData: JSON.stringify(choices),
  ...(isCatEdit && { isCatEdit: 'true' }),
})
export const chosenSoFar = ({ catData }: LocationQuery): Choices => JSON.parse(String(catData))

interface List {
  /** The field that it fills. */
  name: 'category' | ReturnType<typeof kindsOf>[number]['name']
  options: NetWorthOption[]
}
/** What is chosen next, if anything is left. */
export function nextList(choices: Choices): List | undefined {
  if (!choices.category)
    return { name: 'category', options: choices.isAsset ? assetCodeCategories : liabilityCodeCategories }
  const next = kindsOf(choices).find(({ name }) => !choices[name])
  if (!next) return undefined
  const { name, options = [] } = next
  // "Garsónka" and "dvojgarsónka" are Slovak notions.
  return { name, options: name === 'asset_category' && language() !== 'sk' ? options.slice(2) : options }
}

/** How many screens the way had. */
export const screensOf = (choices: Choices) => 2 + kindsOf(choices).length
