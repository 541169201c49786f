import type { To } from '../../core/screen'
import type { InvestmentAccount } from './records'

/** The screen that opens for an account. A life insurance has its own screens. */
export const accountScreen = ({ type, number }: Pick<InvestmentAccount, 'type' | 'number'>): To =>
  type === 'insurance' ? { name: 'InsuranceOverview' } : { name: 'AccountDetail', params: { number } }
