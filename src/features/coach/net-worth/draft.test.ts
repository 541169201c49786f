/*
 * Checks how `transformRowData` turns the codes, texts and empty fields of a saved item into form
 * values, and which currency the form gets when the code is unknown, is a text or is absent.
 */
import { expect, test } from 'vitest'
import { transformRowData } from './draft'
import { bodyOf } from './fields'
import type { AssetLiability } from './records'

test('a saved item is converted to the format of the form', () => {
  const pension = {
    id: 1,
    name: 'PEPP',
    category: 2,
    currency: 3,
    value: '250.50',
    subcategory_pension: 3,
    fond_type: 2,
    interest: '3,5',
  }
  expect(transformRowData(pension, true)).toMatchObject({
    category: { name: 'pension' },
    currency: { key: 'USD', symbol: '$' },
    subcategory_pension: { name: 'pepp' },
    fond_type: { name: 'dlhopisovy_fond' },
    value: 250.5,
    interest: '3.5',
    isAsset: true,
  })
  // A debt takes its amount from `debt`. Code 9 matches no currency, so the result is undefined
  // and not the client's own currency, which is used only if the item has none.
  const debt = { id: 2, name: 'Auto', category: 4, currency: 9, debt: 900, leasing_type: 2, fixation: '' }
  const draft = transformRowData(debt, false)
  expect(draft).toMatchObject({ category: { name: 'leasing' }, leasing_type: { name: 'operativny' }, value: 900 })
  expect([draft.currency, draft.fixation]).toEqual([undefined, undefined])

  // A currency may also be a text: 'CZK' finds the option with code 2.
  expect(transformRowData({ ...pension, currency: 'CZK' }, true).currency).toMatchObject({ code: 2 })

  const bare = { ...pension, currency: undefined } as unknown as AssetLiability
  expect(transformRowData(bare, true, 'CZK').currency).toMatchObject({ code: 2 })
  // The server has no number for forints, so the request contains no currency.
  const inForints = transformRowData(bare, true, 'HUF')
  expect(inForints.currency).toMatchObject({ symbol: 'HUF' })
  expect(bodyOf(inForints).currency).toBeUndefined()
})
