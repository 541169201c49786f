import type { PfmProduct } from '../banks'
import type { AccountFilter } from '../kept-filters'

/** Returns one entry for each account. Accounts that are not in the filter yet are included. */
export const withNewAccounts = (filter: AccountFilter, accounts: PfmProduct[]): AccountFilter =>
  accounts.map(({ id }) => [String(id), filter.find(([known]) => known === String(id))?.[1] ?? true])

/** Empty if the client has no accounts. If no account is included, the id -1 makes the result empty. */
export function accountQuery(filter: AccountFilter) {
  const included = filter.filter(([, isIncluded]) => isIncluded).map(([id]) => id)
  if (!filter.length) return ''
  return (included.length ? included : ['-1']).map((id) => `&accId[]=${id}`).join('')
}
