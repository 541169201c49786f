import { isOfferedZloty } from '../../session/poland'
import type { ClientInfo } from '../../session/records'
import type { InvestmentAccount } from '../accounts'
import { isZlotyPortfolio } from '../payment'

const without =
  (...types: InvestmentAccount['type'][]) =>
  (accounts: InvestmentAccount[] = []) =>
    accounts.filter(({ type }) => !types.includes(type))

/** The accounts that can show discounts, get the discount of an invitation, or get a gift card. */
export const eligible = {
  discounts: without('insurance', 'brokerage', 'wallet'),
  invitation: without('quillon', 'zloty_portfolio', 'zloty_bond_portfolio'),
  giftCard: without('insurance', 'brokerage', 'wallet', 'quillon', 'zloty_portfolio', 'zloty_bond_portfolio'),
}

/** True if the client must know that products in zloty have no discounts. */
export const needsZlotyNote = (client: Partial<ClientInfo>, accounts: InvestmentAccount[] = []) =>
  isOfferedZloty(client) || accounts.some(({ type }) => isZlotyPortfolio(type))
