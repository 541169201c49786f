import { expect, test } from 'vitest'
import { uniqueCashAccount } from './wallet-name'

test.each([
  [[], 'Hotovosť'],
  [['Hotovosť 2'], 'Hotovosť'],
  [['Hotovosť', 'Hotovosť 2', 'Peňaženka'], 'Hotovosť 3'],
  [['Hotovosť', ...Array.from({ length: 98 }, (_, i) => `Hotovosť ${i + 2}`)], 'Hotovosť'],
])('if the names %j are used, the next wallet is called %s', (names, name) => {
  expect(uniqueCashAccount(names, 'Hotovosť')).toBe(name)
})
