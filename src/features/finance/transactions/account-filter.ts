import type { PfmProduct } from '../banks'
import type { AccountFilter } from '../kept-filters'

/** One entry for each account. Those that the filter did not know yet are included. */
export const completed = (filter: AccountFilter, accounts: PfmProduct[]): AccountFilter =>
  accounts.map(({ id }) => [String(id), filter.find(([known]) => known === String(id))?.[1] ?? true])

/** Nothing for a client without accounts; -1 is no account's id, so that nothing is found. */
export function accountQuery(filter: AccountFilter) {
  const included = filter.filter(([, isIncluded]) => isIncluded).map(([id]) => id)
  if (!filter.length) return ''
  return (included.length ? included : ['-1']).map((id) => `&accId[]=${id}`).join('')
}
