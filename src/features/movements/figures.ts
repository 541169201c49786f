import type { LocationQuery } from 'vue-router'
import { formatLongDay } from '../../core/dates'
import { formatCurrency } from '../../core/formats'
import { language, type TextKey, t } from '../../core/texts'
import type { AccountMovement, Category, MovementFilter } from './records'

/** The types that occur, each once, in the order of their first movement. */
export function typesByCategory(movements: AccountMovement[]): Record<Category, string[]> {
  const of = (category: Category) =>
    new Set(movements.filter(({ TransType }) => TransType === category).map(({ code }) => code.type))
  return { R: [...of('R')], F: [...of('F')] }
}

/** What a list shows, as its address says it: "?category=R&types=BUY,SELL". */
export const filterOf = ({ category, types }: LocationQuery): MovementFilter => ({
  category: category === 'R' ? 'R' : 'F',
  types: String(types ?? '').split(','),
})

/** The newest day first; within a day by ticker. */
export function transactionsByDates(movements: AccountMovement[], { category, types }: MovementFilter) {
  const { compare } = new Intl.Collator(language())
  const days = new Map<string, AccountMovement[]>()
  for (const movement of movements) {
    if (movement.TransType !== category || !types.includes(movement.code.type)) continue
    const day = movement.SettDate.slice(0, 10)
    if (!days.get(day)?.push(movement)) days.set(day, [movement])
  }
  return [...days]
    .sort(([a], [b]) => (a < b ? 1 : -1))
    .map(([day, found]) => ({ day, movements: found.sort((a, b) => compare(a.StockID ?? '', b.StockID ?? '')) }))
}

export const inPagesOf = <T>(length: number, rows: T[]) =>
  Array.from({ length: Math.ceil(rows.length / length) }, (_, i) => rows.slice(i * length, (i + 1) * length))

export const longDate = (date: string) => formatLongDay(date.slice(0, 10))
export const titleOf = ({ code }: AccountMovement) => code.description || code.type || t('Neuvedené')
export const amountOf = ({ SettAmount, SettCurr }: AccountMovement) => formatCurrency(SettAmount, SettCurr)

/** 0.03991 is 0.04. Shifted as a text: a multiplication would add a trace that rounds 1.1 up to 1.1001. */
const roundedUp = (rate: number) => Math.ceil(Number(`${rate}e4`)) / 1e4

/** What else is known of a movement. */
export function detailsOf(movement: AccountMovement) {
  const { SettQty, SettAmount, SettCurr, originalAmount, originalRate } = movement
  const rows: { label: TextKey; value?: string | number; money?: string | 0 }[] = [
    { label: 'IBAN', value: movement.originalIban },
    { label: 'Počet kusov', value: SettQty },
    { label: 'Cena za kus', money: SettQty && formatCurrency(Math.abs(SettAmount / SettQty), SettCurr) },
    { label: 'Suma', money: amountOf(movement) },
    {
      label: 'Suma v mene vkladu',
      money: originalAmount && formatCurrency(originalAmount, movement.originalCurrency, 0),
    },
    { label: 'Konverzný kurz', value: originalRate && roundedUp(originalRate) },
    { label: 'Ticker', value: movement.StockID },
    { label: 'Dátum', value: longDate(movement.SettDate) },
  ]
  return rows.filter(({ value, money }) => value || money)
}
