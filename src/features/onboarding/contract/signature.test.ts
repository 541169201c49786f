import { expect, test } from 'vitest'
import { isSignature } from './signature'

test.each([
  ["Shane O'Connor", 'Shane O’Connor ', true], // an iPhone adds the space after a suggested word
  ['Shane O´Connor', "Shane O'Connor", true],
  ['Anna  Mária Nováková', 'Anna Mária Nováková', true],
  ['Matej Krištof', 'Matej krištof', true],
  ['Matej Krištof', 'Matej Kristof', false],
  ['Matej Krištof', 'Matej  Krištof', false],
  ["Shane O'Connor", 'Shane OConnor', false],
  ['', '', false],
])('%s signs as "%s": %s', (name, typed, isValid) => {
  expect(isSignature(typed, name)).toBe(isValid)
})
