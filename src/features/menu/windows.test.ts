import { expect, test } from 'vitest'
import { groupTimeSlots } from './windows'

const free = (...times: string[]) => times.map((time) => ({ time, available: true }))

test('each time belongs to one part of the day, or to none', () => {
  const day = free('08:30', '10:59', '11:00', '16:59', '17:00')
  expect(groupTimeSlots(day).map(({ slots }) => slots.map(({ time }) => time))).toEqual([
    ['10:59'],
    ['11:00'],
    [],
    ['16:59'],
  ])
})

test('each part of the day offers its first free time', () => {
  const day = [{ time: '13:00', available: false }, ...free('13:30', '15:00'), { time: '09:00', available: false }]
  expect(groupTimeSlots(day).map(({ firstFree }) => firstFree)).toEqual([undefined, undefined, '13:30', '15:00'])
})
