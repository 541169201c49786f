import { getData, path, wHttp } from '../../core/http'
import type { AccountGraphData, InvestmentAccountDetail, InvestmentDashboard, RecommendedAccountAd } from './records'

export const accountsApi = {
  getAccountsDashboard: () => getData<InvestmentDashboard>('/api/v1/auth/dashboard'),
  getImpersonatedUserDashboard: (connection: number) =>
    getData<InvestmentDashboard>(path`/api/v1/auth/connections/${connection}/host/dashboard`),
  getAccountDetail: (number: string) => getData<InvestmentAccountDetail>(path`/api/v1/auth/accounts/${number}`),
  /** `timeframe`: "?date[from]=2024-01-01", or nothing for the whole time. */
  getGraphData: (number: string, timeframe: string) =>
    getData<AccountGraphData>(path`/api/v1/auth/accounts/${number}/graph-data` + encodeURI(timeframe)),
  getAccountSummaryGraphData: (timeframe: string) =>
    wHttp.get_auth<AccountGraphData>('/api/v1/auth/dashboard/graph-data' + encodeURI(timeframe)),
  getImpersonatedAccountSummaryGraphData: (connection: number, timeframe: string) =>
    wHttp.get_auth<AccountGraphData>(
      path`/api/v1/auth/connections/${connection}/host/dashboard/graph-data` + encodeURI(timeframe),
    ),
  changeAccountName: (number: string, account: { name: string }) =>
    wHttp.post_auth(path`/api/v1/auth/account/${number}/rename`, { account }),
  getAdsForAccounts: () => wHttp.get_auth<RecommendedAccountAd[]>('/api/v1/auth/accounts/recommended'),
}
