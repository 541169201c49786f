import { sendOnce } from '../send-once'
import { netWorthApi } from './api'
import { bodyOf } from './fields'
import type { AssetLiability, AssetLiabilityDraft } from './records'
import { amountOf, itemsOf } from './statement'

/** Adds a new asset or liability. A retry doesn't add it twice. */
export function addOnce(draft: AssetLiabilityDraft) {
  const { isAsset = false, name = '', value } = draft
  const isAlike = (item: AssetLiability) => (item.name || '') === name && amountOf(item, isAsset) === value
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
