import { getData, path } from '../../core/http'
import type { AccountMovement } from './records'

export const movementsApi = {
  /** Both days are included. Format: "2024-01-31". */
  getAccountTransactions: (number: string, from: string, to: string) =>
    getData<Record<string, AccountMovement>>(
      path`/api/v1/auth/accounts/${number}/transactions?date[from]=${from}&date[to]=${to}`,
    ),
}
