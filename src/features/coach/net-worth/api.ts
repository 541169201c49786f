/*
 * Wraps the net worth endpoints: the dashboard, the history, and the adding, changing and deleting
 * of assets and liabilities. Bodies are passed on as they are, so callers build them in the
 * server's format first, as `bodyOf` does.
 */
import { ensure, path } from '../../../core/http'
import { pfm } from '../server'
import type { NetWorthDashboard, NetWorthHistoryPoint } from './records'

const assets = '/api/v1/networth/assets'
const liabilities = '/api/v1/networth/liabilities'

export const netWorthApi = {
  async getDashboard() {
    const response = await pfm.get<NetWorthDashboard>('/api/v1/networth/dashboard')
    // An empty object passes, as it is truthy. `addOnce` calls `Object.values` on either group,
    // which throws on undefined.
    ensure(response.assets && response.liabilities)
    return response
  },
  /** Sorted by date, oldest first. `timeframe`: "?date[from]=2024-01-01", or empty for all data. */
  getHistory: (timeframe: string) =>
    pfm.getPage<{ data: NetWorthHistoryPoint[] }>('/api/v1/networth/history' + encodeURI(timeframe)),

  postAsset: (asset: object) => pfm.post(assets, asset),
  editAsset: (id: number, asset: object) => pfm.put(assets + path`/${id}`, asset),
  deleteAsset: (id: number) => pfm.delete(assets + path`/${id}`),
  postLiability: (liability: object) => pfm.post(liabilities, liability),
  updateLiability: (id: number, liability: object) => pfm.put(liabilities + path`/${id}`, liability),
  deleteLiability: (id: number) => pfm.delete(liabilities + path`/${id}`),
}
