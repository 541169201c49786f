import type { Slot } from '../../src/features/menu/windows.ts'
import { addDays, type Day, dayOf } from '../days.ts'
import { refuse, type Routes } from '../routes.ts'
import { now, type World } from '../world.ts'

const isWorkingDay = (day: Day) => ![0, 6].includes(new Date(day).getUTCDay())
/** Returns the next twelve working days without the fourth one. */
function openDays(world: World) {
  const days = Array.from({ length: 20 }, (_, i) => addDays(dayOf(now(world)), i + 1))
  return days.filter(isWorkingDay).slice(0, 12).toSpliced(3, 1)
}

const halfHours = Array.from(
  { length: 16 },
  (_, i) => `${String(9 + Math.floor(i / 2)).padStart(2, '0')}:${i % 2 ? '30' : '00'}`,
)
/**
 * The first day is free only in the afternoon, the third has one free half-hour, the last has none. On all other days only
 * 10:00 is booked.
 */
function isFree(world: World, day: Day, time: string) {
  const place = openDays(world).indexOf(day)
  if (place < 0 || world.bookedCalls.includes(`${day} ${time}`)) return false
  if (place === 0) return time >= '13:30'
  if (place === 2) return time === '09:30'
  return place !== openDays(world).length - 1 && time !== '10:00'
}

const request = 'personal_data_consent phone name email topic_key call_date call_time'
interface Request {
  call_date: Day
  call_time: string
}
function book(world: World, { call_date, call_time }: Request) {
  if (!isFree(world, call_date, call_time)) refuse(422, 'Tento termín je už obsadený. Vyberte si, prosím, iný.')
  world.bookedCalls.push(`${call_date} ${call_time}`)
  return { data: { call_date, call_time } }
}

/** The client books a call with an expert. */
export const callRequests: Routes = {
  'G GET /api/v1/call-request/available-dates': ({ world }) => openDays(world),
  'G GET /api/v1/call-request/available-times': ({ world, query }): Slot[] =>
    halfHours.map((time) => ({ time, available: isFree(world, query.get('date') ?? '', time) })),
  'G POST /api/v1/call-request/create': { takes: request, answer: ({ world, body }) => book(world, body) },
  'G POST /api/v1/call-request/create/withdrawal': {
    takes: `${request} amount account_number currency_code`,
    answer: ({ world, body }) => book(world, body),
  },
}
