import { expect, test } from 'vitest'
import { stubBackEnd } from '../../../core/http.stub'
import { addOnce } from './add'
import type { NetWorthDashboard } from './records'
import { assetCodeCategories, currencyOptions, movablesTypeOptions } from './options'

const backEnd = stubBackEnd()

test('what was added while nobody answered is not added again; one more of the same kind is', async () => {
  const saved: object[] = []
  let isCutOff = true
  const statement = () => ({ assets: { 4: { sum: 70, ...saved } }, liabilities: {} })
  const answer = (reply: unknown) => (isCutOff ? new Error('cut off') : reply)
  backEnd.reset({ dashboard: () => answer(statement()), assets: (body: object) => answer(saved.push(body) && {}) })
  const begin = () => ({
    isAsset: true,
    category: assetCodeCategories[3],
    movables_type: movablesTypeOptions[0],
    currency: currencyOptions[0],
    name: 'Bicykel',
    value: 70,
    statement: statement() as unknown as NetWorthDashboard,
  })
  const first = begin()
  await expect(addOnce(first)).rejects.toThrow()
  await expect(addOnce(first)).rejects.toThrow()
  isCutOff = false
  await addOnce(first)
  expect(saved).toHaveLength(1)
  await addOnce(begin())
  expect(saved).toHaveLength(2)
})
