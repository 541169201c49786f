/** R: trades, F: money. */
export type Category = 'R' | 'F'

/** The code is for addresses and filters, the name for the screen. */
export type MovementType = [code: string, name: string]

export interface AccountMovement {
  TransType: Category
  code: { type?: string; description?: string }
  /** "2025-12-15 00:00:00" */
  SettDate: string
  SettNotice?: string
  StockID?: string
  /** Can be negative. */
  SettAmount: number
  SettCurr: string
  SettQty?: number
  /** For a deposit in another currency. */
  originalIban?: string
  originalAmount?: number
  originalCurrency?: string
  originalRate?: number
}

export interface MovementFilter {
  category: Category
  /** Undefined: all types, also those that the account did not have when the client searched. */
  types?: string[]
}
