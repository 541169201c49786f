import { expect, test } from 'vitest'
import { dayjs } from '../../core/dates'
import { isSuddenExperience } from './experience'

const [none, theory, less3, more3] = [0, 1, 2, 3]
test.each([
  [2, none, theory, false],
  [2, none, less3, true],
  [2, theory, more3, true],
  [2, less3, more3, true],
  [2, less3, less3, false],
  [2, more3, none, false],
  [4, theory, less3, false],
  [4, less3, more3, false],
  [35, none, more3, true],
  [37, none, more3, false],
  [2, null, more3, false],
])('%s months after opening the account, a change from %s to %s is sudden: %s', (months, stored, claimed, isSudden) => {
  const created = dayjs().subtract(months, 'month').format('YYYY-MM-DD HH:mm:ss')
  expect(isSuddenExperience(stored, claimed, created)).toBe(isSudden)
})
test('without an account no experience is sudden', () => {
  expect(isSuddenExperience(none, more3)).toBe(false)
})
