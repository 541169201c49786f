import { expect, test } from 'vitest'
import { groupTimeSlots } from './windows'

const free = (...times: string[]) => times.map((time) => ({ time, available: true }))

test('half-hours fall into their window up to its last minute, or into none', () => {
  const day = free('08:30', '10:59', '11:00', '16:59', '17:00')
  expect(groupTimeSlots(day).map(({ slots }) => slots.map(({ time }) => time))).toEqual([
    ['10:59'],
    ['11:00'],
    [],
    ['16:59'],
  ])
})

test('a window offers its first free half-hour', () => {
  const day = [{ time: '13:00', available: false }, ...free('13:30', '15:00'), { time: '09:00', available: false }]
  expect(groupTimeSlots(day).map(({ firstFree }) => firstFree)).toEqual([undefined, undefined, '13:30', '15:00'])
})
