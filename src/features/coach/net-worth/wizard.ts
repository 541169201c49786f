import type { LocationQuery } from 'vue-router'
import { language } from '../../../core/texts'
import { kindsOf } from './fields'
import { assetCodeCategories, liabilityCodeCategories } from './options'
import type { AssetLiabilityDraft, NetWorthOption } from './records'

/** The choices before the form opens: asset or liability, category, subcategory. */
type Choices = AssetLiabilityDraft

/** The choices are stored in the address, so going back undoes them. */
export const wizardParams = (choices: Choices, isCatEdit: boolean) => ({
  catData: JSON.stringify(choices),
  ...(isCatEdit && { isCatEdit: 'true' }),
})
export const chosenSoFar = ({ catData }: LocationQuery): Choices => JSON.parse(String(catData))

interface List {
  /** The field for the chosen option. */
  name: 'category' | ReturnType<typeof kindsOf>[number]['name']
  options: NetWorthOption[]
}
/** The next list to choose from. Undefined after the last choice. */
export function nextList(choices: Choices): List | undefined {
  if (!choices.category)
    return { name: 'category', options: choices.isAsset ? assetCodeCategories : liabilityCodeCategories }
  const next = kindsOf(choices).find(({ name }) => !choices[name])
  if (!next) return undefined
  const { name, options = [] } = next
  // "Garsónka" and "dvojgarsónka" (types of small flats) exist only in Slovak.
  return { name, options: name === 'asset_category' && language() !== 'sk' ? options.slice(2) : options }
}

/** The number of screens from the first choice to the form. */
export const screensOf = (choices: Choices) => 2 + kindsOf(choices).length
