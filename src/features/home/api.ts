import { path, wHttp } from '../../core/http'
import type { AccountGraphData } from '../accounts'
import type { RecommendedArticle } from './records'

/** `timeframe`: "?date[from]=2024-01-01", or nothing for the whole time. */
export const dashboardApi = {
  getAccountSummaryGraphData: (timeframe: string) =>
    wHttp.get_auth<AccountGraphData>('/api/v1/auth/dashboard/graph-data' + encodeURI(timeframe)),
  getImpersonatedAccountSummaryGraphData: (connection: number, timeframe: string) =>
    wHttp.get_auth<AccountGraphData>(
      path`/api/v1/auth/connections/${connection}/host/dashboard/graph-data` + encodeURI(timeframe),
    ),
  /** `host`: whose discounts, if not the client's own. */
  getTotalDiscountsAmount: (host?: number) =>
    wHttp.get_auth<{ total_sale_amount: number }>(
      host ? path`/api/v1/auth/discounts/total/client/${host}` : '/api/v1/auth/discounts/total',
    ),
  getRecommendedBlogs: () =>
    wHttp.get_auth<{ data: RecommendedArticle[] }>('/api/v1/blog/recommended-blog-posts-for-watch-later'),
}
