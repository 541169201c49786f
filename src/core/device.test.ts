// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { deleteClientValues, pageStorage, preferences } from './device'

beforeEach(() => localStorage.clear())

test.each(['{broken', 'null', '17', '{"a":1}', ''])('a list stored as %s counts as missing', async (text) => {
  localStorage.setItem('CapacitorStorage.newBlogIds', text)
  expect(await preferences.get('newBlogIds')).toBe(null)
})

test('stored values keep their type, and texts are stored without quotes', async () => {
  await preferences.set('lastAuthed', 7)
  await preferences.set('QuickDepositDontShowAgain', true)
  await preferences.set('locale', 'sk')
  await preferences.set('cache_account_1', { number: '1' })
  expect([localStorage['CapacitorStorage.lastAuthed'], localStorage['CapacitorStorage.locale']]).toEqual(['7', 'sk'])
  expect(await preferences.get('lastAuthed')).toBe(7)
  expect(await preferences.get('QuickDepositDontShowAgain')).toBe(true)
  expect(await preferences.get('locale')).toBe('sk')
  expect(await preferences.get('cache_account_1')).toEqual({ number: '1' })
})

test('only the values of the client are deleted', async () => {
  await preferences.set('cache_account_1', {})
  await preferences.set('OnboardingInProgress', {})
  await preferences.set('locale', 'sk')
  pageStorage.set('scrollPosition', 3)
  pageStorage.set('EW_OPENED', false)
  await deleteClientValues()
  expect(Object.keys(localStorage).sort()).toEqual(['CapacitorStorage.locale', 'EW_OPENED'])
})

test('a full storage causes no error, only a log entry', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError')
  })
  await preferences.set('newBlogIds', [])
  expect(logged).toHaveBeenCalledWith('QuotaExceededError')
  full.mockRestore()
  logged.mockRestore()
})
