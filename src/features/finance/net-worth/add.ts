import { type HttpFailure, isUnanswered } from '../../../core/http'
import { netWorthApi } from './api'
import { bodyOf } from './fields'
import type { AssetLiability, AssetLiabilityDraft, NetWorthDashboard } from './records'
import { amountOf, itemsOf } from './statement'

/**
 * Adds a new thing once, however often it is tried: when an answer got lost, the statement tells whether there is one
 * more like it.
 */
export async function addOnce(draft: AssetLiabilityDraft) {
  const { isAsset = false, name, value, statement } = draft
  const isAlike = (item: AssetLiability) => (item.name || '') === (name || '') && amountOf(item, isAsset) === value
  const count = ({ assets, liabilities }: NetWorthDashboard) =>
    Object.values(isAsset ? assets : liabilities)
      .flatMap(itemsOf)
      .filter(isAlike).length
  const isAdded = async () => count(await netWorthApi.getDashboard()) > count(statement!)

  if (draft.isSent && (await isAdded())) return
  draft.isSent = true
  const send = isAsset ? netWorthApi.postAsset : netWorthApi.postLiability
  await send(bodyOf(draft)).catch(async (failure: HttpFailure) => {
    if (!isUnanswered(failure) || !(await isAdded().catch(() => false))) throw failure
  })
}
