import { afterEach, expect, test } from 'vitest'
import { dayjs } from '../../core/dates'
import { withLocalDay } from './pepp-points'

const zone = process.env.TZ
afterEach(() => void (process.env.TZ = zone))

test.each(['America/New_York', 'Europe/Bratislava', 'Pacific/Auckland'])(
  'the chart names the same day in %s',
  (here) => {
    process.env.TZ = here
    const point = { x: Date.parse('2027-01-01T00:00Z'), min: 1, avg: 2, max: 3 }
    expect(dayjs.unix(withLocalDay(point).x).format('YYYY-MM-DD')).toBe('2027-01-01')
  },
)
