import { expect, test } from 'vitest'
import { rangeAfterTap, readDay } from './choose-range'
import type { DateRange } from '../range'

const day = (date: number) => `2026-05-${String(date).padStart(2, '0')}`
const days = (...dates: number[]) => dates.map(day) as DateRange
const may: [string, string] = [day(1), day(31)]

test.each<[string, DateRange, boolean, [string, string], DateRange, boolean]>([
  ['the first tap selects one day', [], false, [day(5), day(5)], days(5, 5), true],
  ['the second tap sets the last day', days(5, 5), true, [day(12), day(12)], days(5, 12), false],
  ['a day before the first day starts a new range', days(10, 20), true, [day(4), day(4)], days(4, 4), true],
  ['without a first day, the tap sets the first day', [], true, [day(4), day(4)], days(4, 4), true],
  ['a tap on the last day changes nothing', days(10, 20), true, [day(20), day(20)], days(10, 20), false],
  ['a tap on the first day changes nothing', days(10, 20), false, [day(10), day(10)], days(10, 20), true],
  ['a tap on a month selects only this month', ['2026-05-01', '2026-07-31'], false, may, may, true],
  ['a tap on a later month sets the end', ['2026-03-01', '2026-03-31'], true, may, ['2026-03-01', '2026-05-31'], false],
])('%s', (_, range, setsEnd, tapped, then, nextSetsEnd) => {
  expect(rangeAfterTap(range, setsEnd, tapped)).toEqual({ range: then, setsEnd: nextSetsEnd })
})

test.each([
  ['1.5.24', '2024-05-01'],
  [' 29. 02. 2024 ', '2024-02-29'],
  ['1.5.69', '1969-05-01'],
  ['1.5.124', undefined],
  ['31.4.2024', undefined],
  ['1.5', undefined],
])('%s is read as %s', (text, read) => {
  expect(readDay(text)).toBe(read)
})
