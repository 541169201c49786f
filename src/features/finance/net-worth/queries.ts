import type { MaybeRefOrGetter } from 'vue'
import { isUnanswered } from '../../../core/http'
import { queryClient, useAnswer } from '../../../core/query'
import { useMoneyAnswer } from '../money-answer'
import { netWorthApi } from './api'
import type { AssetLiability, NetWorthDashboard } from './records'
import { itemsOf } from './statement'

const key = 'tovrikNetworth'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyAnswer([key], netWorthApi.getDashboard, enabled)

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useAnswer(() => ({
    queryKey: [key, 'history', timeframe()],
    queryFn: () => netWorthApi.getHistory(timeframe()),
    staleTime: 1000,
  }))

/** Something has changed: what was known must not show again. */
export const forgetNetWorth = () => queryClient.removeQueries({ queryKey: [key] })

const itemsOn = ({ assets, liabilities }: NetWorthDashboard, isAsset: boolean) =>
  Object.values(isAsset ? assets : liabilities).flatMap(itemsOf)

/**
 * Sends what must not happen twice. When the answer gets lost, the statement tells whether it was done: `isDone` gets
 * what is on it now, and the ids that were known before.
 */
export async function sendOnce(
  send: () => Promise<unknown>,
  isAsset: boolean,
  isDone: (items: AssetLiability[], known: number[]) => boolean,
) {
  const before = queryClient.getQueryData<NetWorthDashboard>([key])
  try {
    await send()
  } catch (failure) {
    const now = isUnanswered(failure) && before && (await netWorthApi.getDashboard().catch(() => undefined))
    if (!now) throw failure
    const known = itemsOn(before, isAsset).map(({ id }) => id)
    if (!isDone(itemsOn(now, isAsset), known)) throw failure
  }
}
