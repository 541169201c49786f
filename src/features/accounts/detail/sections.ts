import type { AccountType } from '../records'

type Section = 'measures' | 'profit explained' | 'name' | 'strategy'
const zloty: Section[] = ['measures', 'profit explained', 'name']
const leftOut: Partial<Record<AccountType, Section[]>> = {
  brokerage: ['measures', 'strategy'],
  quillon: ['measures', 'name', 'strategy'],
  zloty_portfolio: zloty,
  zloty_bond_portfolio: zloty,
}

/** Whether the screen of an account of this type has something that most have. */
export const has = (type: AccountType, section: Section) => !leftOut[type]?.includes(section)
