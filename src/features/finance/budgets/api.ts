import { path, pfmBaseUrl, wHttp } from '../../../core/http'
import type { PfmBudgets } from './records'

export const budgetsApi = {
  getBudgets: () => wHttp.get_auth_data<{ result: PfmBudgets }>('/api/v1/pfm/budgets', undefined, pfmBaseUrl),
  deleteBudget: (id: number) => wHttp.delete_auth(path`/api/v1/pfm/budgets/${id}`, undefined, pfmBaseUrl),
}
