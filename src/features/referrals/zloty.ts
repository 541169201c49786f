import { isOfferedZloty } from '../../session/poland'
import type { ClientInfo } from '../../session/records'
import type { InvestmentAccount } from '../accounts'
import { isZlotyPortfolio } from '../bank-details'

/** True if the client must know that products in zloty have no discounts. */
export const needsZlotyNote = (client: Partial<ClientInfo>, accounts: InvestmentAccount[] = []) =>
  isOfferedZloty(client) || accounts.some(({ type }) => isZlotyPortfolio(type))
