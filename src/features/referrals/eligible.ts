import { readsOfPoland } from '../../session/poland'
import type { ClientInfo } from '../../session/records'
import type { InvestmentAccount } from '../accounts'
import { isZlotyPortfolio } from '../payment'

const without =
  (...types: InvestmentAccount['type'][]) =>
  (accounts: InvestmentAccount[] = []) =>
    accounts.filter(({ type }) => !types.includes(type))

/** Accounts that can have a discount shown, an invitation's discount, or a gift: three lists of their own. */
export const eligible = {
  discounts: without('insurance', 'brokerage', 'wallet'),
  invitation: without('quillon', 'zloty_portfolio', 'zloty_bond_portfolio'),
  giftCard: without('insurance', 'brokerage', 'wallet', 'quillon', 'zloty_portfolio', 'zloty_bond_portfolio'),
}

/** For products in zloty there are no discounts: said to those who may read of them or have one. */
export const mindsZloty = (client: Partial<ClientInfo>, accounts: InvestmentAccount[] = []) =>
  readsOfPoland(client) || accounts.some(({ type }) => isZlotyPortfolio(type))
