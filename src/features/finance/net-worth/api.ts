import { path } from '../../../core/http'
import { pfm } from '../service'
import type { NetWorthDashboard, NetWorthHistoryPoint } from './records'

const assets = '/api/v1/networth/assets'
const liabilities = '/api/v1/networth/liabilities'

export const netWorthApi = {
  getDashboard: () => pfm.get<NetWorthDashboard>('/api/v1/networth/dashboard'),
  /** `timeframe`: "?date[from]=2024-01-01", or nothing for the whole time. Oldest first. */
  getHistory: (timeframe: string) =>
    pfm.get<{ data: NetWorthHistoryPoint[] }>('/api/v1/networth/history' + encodeURI(timeframe)),

  postAsset: (asset: object) => pfm.post(assets, asset),
  editAsset: (id: number, asset: object) => pfm.put(assets + path`/${id}`, asset),
  deleteAsset: (id: number) => pfm.delete(assets + path`/${id}`),
  postLiability: (liability: object) => pfm.post(liabilities, liability),
  updateLiability: (id: number, liability: object) => pfm.put(liabilities + path`/${id}`, liability),
  deleteLiability: (id: number) => pfm.delete(liabilities + path`/${id}`),
}
