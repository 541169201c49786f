import { ensure, getData, path, wHttp } from '../../core/http'
import type { AccountGraphData, InvestmentAccountDetail, InvestmentDashboard, RecommendedAccountAd } from './records'

async function getGraph(url: string) {
  const graph = await wHttp.get_auth<AccountGraphData>(url)
  ensure(graph)
  return graph
}

async function getDashboard(url: string): Promise<InvestmentDashboard> {
  const dashboard = await getData<Partial<InvestmentDashboard>>(url)
  return { ...dashboard, accounts: dashboard.accounts ?? [] }
}

export const accountsApi = {
  getAccountsDashboard: () => getDashboard('/api/v1/auth/dashboard'),
  getImpersonatedUserDashboard: (connection: number) =>
    getDashboard(path`/api/v1/auth/connections/${connection}/host/dashboard`),
  getAccountDetail: (number: string) => getData<InvestmentAccountDetail>(path`/api/v1/auth/accounts/${number}`),
  /** `timeframe`: "?date[from]=2024-01-01", or empty for all data. */
  getGraphData: (number: string, timeframe: string) =>
    getData<AccountGraphData>(path`/api/v1/auth/accounts/${number}/graph-data` + encodeURI(timeframe)),
  getAccountSummaryGraphData: (timeframe: string) =>
    getGraph('/api/v1/auth/dashboard/graph-data' + encodeURI(timeframe)),
  getImpersonatedAccountSummaryGraphData: (connection: number, timeframe: string) =>
    getGraph(path`/api/v1/auth/connections/${connection}/host/dashboard/graph-data` + encodeURI(timeframe)),
  changeAccountName: (number: string, account: { name: string }) =>
    wHttp.post_auth(path`/api/v1/auth/account/${number}/rename`, { account }),
  getAdsForAccounts: async () => {
    const ads = await wHttp.get_auth<RecommendedAccountAd[]>('/api/v1/auth/accounts/recommended')
    ensure(Array.isArray(ads))
    return ads
  },
}
