/*
 * Runs `addOnce` against a stub server that saves the asset but answers with an error, so the
 * saved asset has to be found on the dashboard. The same values sent again later are a real second
 * asset.
 */
import { expect, test } from 'vitest'
import { stubServer } from '../../../core/http.stub'
import { addOnce } from './add'
import { assetCodeCategories, currencyOptions, movablesTypeOptions } from './options'

const server = stubServer()

test('an asset is not added again if only the response was lost, but a second similar asset is added', async () => {
  const saved: object[] = []
  server.reset({
    dashboard: () => ({ assets: { 4: { sum: 70, ...saved } }, liabilities: {} }),
    // `push` returns the new length, which is truthy, so the record is saved before the error is
    // returned.
    assets: (body: object) => saved.push({ ...body, name: 'Bicykel', id: saved.length }) && new Error('cut off'),
  })
  const begin = () => ({
    isAsset: true,
    category: assetCodeCategories[3],
    movables_type: movablesTypeOptions[0],
    currency: currencyOptions[0],
    name: 'Bicykel ', // with the space of the phone's keyboard
    value: 70,
  })
  await addOnce(begin())
  expect(saved).toHaveLength(1)
  await addOnce(begin())
  expect(saved).toHaveLength(2)
})
