import { expect, it } from 'vitest'
import { remainder } from './split'

it.each([
  [-100, [-30], -70],
  [-100, [-30, -70], undefined],
  [-100, [-30, -80], undefined],
  [0.3, [0.1, 0.1], 0.1], // no rounding errors
  [0, [0], undefined],
])('with a total of %d and other parts of %o, the first part is %s', (whole, others, left) =>
  expect(remainder(whole, others)).toBe(left),
)
