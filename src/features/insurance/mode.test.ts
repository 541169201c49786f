import { expect, test } from 'vitest'
import { modeOf } from './mode'

test.each([
  [{}, 'purchase'],
  [{ isEditingPackage: 'true', amount: '60000' }, 'package'],
  [{ isCancelingInsurance: 'true' }, 'cancellation'],
  [{ isPayingNow: 'false', isEditingPackage: '1' }, 'purchase'],
])('the mode for the address with %o', (query, mode) => expect(modeOf(query)).toBe(mode))
