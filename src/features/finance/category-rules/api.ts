import { path } from '../../../core/http'
import type { CategoryRule } from '../categories'
import { pfm } from '../service'

interface RuleChange {
  /** Between two "%" it may stand anywhere in a payment's name. */
  value: string
  category_id: number
  /** Earlier payments move, too. */
  apply_past: boolean
}

export const categoryRulesApi = {
  rules: () => pfm.get<{ rules: CategoryRule[] }>('/api/v1/pfm/rules'),
  /** How many payments a rule would match; `value` comes without "%". */
  getRuleDetails: (value: string, contains: boolean) =>
    pfm.get<{ data: { transactions: number } }>(
      path`/api/v1/pfm/rules/detail?value=${value}&contains=${Number(contains)}`,
    ),
  createRule: (rule: RuleChange) => pfm.post('/api/v1/pfm/rules', rule),
  updateRule: (id: number, rule: RuleChange) => pfm.put(path`/api/v1/pfm/rules/${id}`, rule),
  deleteRule: (id: number) => pfm.delete(path`/api/v1/pfm/rules/${id}`),
}
