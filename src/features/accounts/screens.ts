import type { To } from '../../core/screen'
import type { InvestmentAccount } from './records'

/** Where a tap on an account leads: a life insurance has screens of its own. */
export const accountScreen = ({ type, number }: Pick<InvestmentAccount, 'type' | 'number'>): To =>
  type === 'insurance' ? { name: 'InsuranceOverview' } : { name: 'AccountDetail', params: { number } }
