import { sendOnce } from '../send-once'
import { netWorthApi } from './api'
import { bodyOf } from './fields'
import type { AssetLiability, AssetLiabilityDraft } from './records'
import { amountOf, itemsOf } from './statement'

/** Phone keyboards add a space after a word, and the server may remove it. */
const nameOf = ({ name }: { name?: string | null }) => name?.trim() ?? ''

/** Adds a new asset or liability. A retry doesn't add it twice. */
export function addOnce(draft: AssetLiabilityDraft) {
  const { isAsset = false, value } = draft
  const name = nameOf(draft)
  const isAlike = (item: AssetLiability) => nameOf(item) === name && amountOf(item, isAsset) === value
  return sendOnce(draft, {
    what: JSON.stringify([isAsset, name, value]),
    async findIds() {
      const { assets, liabilities } = await netWorthApi.getDashboard()
      const items = Object.values(isAsset ? assets : liabilities).flatMap(itemsOf)
      return items.filter(isAlike).map(({ id }) => id)
    },
    send: () => (isAsset ? netWorthApi.postAsset : netWorthApi.postLiability)(bodyOf(draft)),
  })
}
