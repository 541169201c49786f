import { expect, it } from 'vitest'
import { remainder } from './split'

it.each([
  [-100, [-30], -70],
  [-100, [-30, -70], undefined],
  [-100, [-30, -80], undefined],
  [0.3, [0.1, 0.1], 0.1], // in hundredths, not in what floats make of them
  [0, [0], undefined],
])('of %d, %o leave %s to the first part', (whole, others, left) => expect(remainder(whole, others)).toBe(left))
