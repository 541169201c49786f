import type { AccountType } from '../records'

type Section = 'measures' | 'profit explained' | 'name' | 'strategy'
const zloty: Section[] = ['measures', 'profit explained', 'name']
const leftOut: Partial<Record<AccountType, Section[]>> = {
  brokerage: ['measures', 'strategy'],
  quillon: ['measures', 'name', 'strategy'],
  zloty_portfolio: zloty,
  zloty_bond_portfolio: zloty,
}

/** True if the screen of this type of account has the section. */
export const has = (type: AccountType, section: Section) => !leftOut[type]?.includes(section)
