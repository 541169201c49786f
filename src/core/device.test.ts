import { afterEach, expect, test, vi } from 'vitest'
import { preferences } from './device'

afterEach(() => vi.restoreAllMocks())

test.each([['{broken'], ['null'], ['17'], ['{"a":1}'], ['']])('a list stored as %s counts as absent', async (text) => {
  await preferences.set('list', text)
  expect(await preferences.read('list', ['absent'])).toEqual(['absent'])
})

test('a full store stops nobody', async () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError')
  })
  await preferences.set('list', '[]')
  expect(told).toHaveBeenCalledWith('QuotaExceededError')
})
