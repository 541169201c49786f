import { ensure, path } from '../../../core/http'
import { pfm } from '../server'
import type { CategoryRule, SentRule } from './records'

interface RuleChange {
  text: string
  /** True: the name of a payment must contain the text. False: it must be the same. */
  contains: boolean
  catId: number
  /** Also changes earlier payments. */
  applyPast: boolean
}
const body = ({ text, contains, catId, applyPast }: RuleChange) => ({
  value: contains ? `%${text}%` : text,
  category_id: catId,
  apply_past: applyPast,
})

export const categoryRulesApi = {
  async rules() {
    const { rules } = await pfm.get<{ rules: SentRule[] }>('/api/v1/pfm/rules')
    ensure(rules)
    return rules.map((rule): CategoryRule => ({ ...rule, name: rule.name ?? '', contains: Boolean(rule.contains) }))
  },
  /** The number of payments that match the rule. */
  getRuleDetails: (text: string, contains: boolean) =>
    pfm.get<{ data: { transactions: number } }>(
      path`/api/v1/pfm/rules/detail?value=${text}&contains=${Number(contains)}`,
    ),
  createRule: (rule: RuleChange) => pfm.post('/api/v1/pfm/rules', body(rule)),
  updateRule: (id: number, rule: RuleChange) => pfm.put(path`/api/v1/pfm/rules/${id}`, body(rule)),
  deleteRule: (id: number) => pfm.delete(path`/api/v1/pfm/rules/${id}`),
}
