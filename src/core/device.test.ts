// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { deleteClientValues, pageStorage, preferences } from './device'

// The tests share one `localStorage`, and the deletion test compares its complete list of keys, so
// a value left by an earlier test would make that one fail.
beforeEach(() => localStorage.clear())

/**
 * Writes past `preferences.set`, under the prefix that the browser version of the Preferences
 * plugin gives its keys. Texts go in as they are, so a row can store something that is not valid
 * JSON, such as `{broken`.
 */
const store = (key: string, value: unknown) =>
  localStorage.setItem(`CapacitorStorage.${key}`, typeof value === 'string' ? value : JSON.stringify(value))

test.each(['{broken', 'null', '17', '{"a":1}', ''])('a list stored as %s counts as missing', async (text) => {
  store('newBlogIds', text)
  expect(await preferences.get('newBlogIds')).toBe(null)
})

const article = { data: '{"id":1,"title":"Ako sporiť"}', type: 'blog', id: 1 }
const message = { id: 'a', title: 'Vklad', date: 1, navigate: 'app' }
const account = { number: '1', type: null, formatted: { amount: '1 €' } }
// In a list, only the unusable entries are dropped: of the four bookmarks, one remains. A date
// range is used whole or not at all: the month 13 in "2026-13-45" makes it null, while an empty
// second date is accepted.
test.each<[key: any, stored: unknown, used: unknown]>([
  ['bookmarks', [null, { ...article, data: '{"id' }, { ...article, type: 'video' }, article], [article]],
  ['Notifications', [{ id: 'b' }, 'Vklad', message, null], [message]],
  ['seenNotificationIds', ['notification_1', null, 7], ['notification_1']],
  ['searchedFAAccounts', [['1', false], null, [2, true], ['3']], [['1', false]]],
  ['searchedFADateRange', ['2026-01-01', '2026-13-45', 'chosen'], null],
  ['searchedFADateRange', ['2026-01-01', '', 'chosen'], ['2026-01-01', '', 'chosen']],
  ['searchedFADateRange', ['nolimit'], ['nolimit']],
  ['accountsDashboardCache', { accounts: [account, {}], summary: { formatted: {} } }, { accounts: [account] }],
  ['accountsDashboardCache', { accounts: [account] }, null],
  ['OnboardingInProgress', { investment_reason: 'pepp' }, null],
  ['OnboardingInProgress', { id_hash: 'ob-1', primary: true }, { id_hash: 'ob-1', primary: true }],
  ['serverTexts', { Domov: { sk: 5 } }, null],
])('%s stored as %j is read as %j', async (key, stored, used) => {
  store(key, stored)
  const value = await preferences.get(key)
  // For an object, only the fields named in the row are compared, so the result may have more.
  // Arrays inside it must still have the same length, which proves that the empty account is gone.
  if (Array.isArray(used) || !used) expect(value).toEqual(used)
  else expect(value).toMatchObject(used)
})

test('if the phone cannot read a list, a change does not delete it', async () => {
  const add = (tag: string) => preferences.change('seenBlogIds', (seen) => [...(seen ?? []), tag])
  await add('blog_1')
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  // Fails only for the next read, the one inside `add('blog_2')`. Later reads reach the real
  // storage again.
  vi.spyOn(Storage.prototype, 'getItem').mockImplementationOnce(() => {
    throw new Error('The storage is locked.')
  })
  // The failed read rejects before the edit runs, so nothing is written. `logError` then turns the
  // failure into undefined.
  expect(await add('blog_2')).toBe(undefined)
  logged.mockRestore()
  // Both changes start without waiting for each other. Without the queue, both could read
  // `['blog_1']`, and the later write would remove the tag of the other.
  await Promise.all([add('blog_3'), add('blog_4')])
  expect(await preferences.get('seenBlogIds')).toEqual(['blog_1', 'blog_3', 'blog_4'])
})

test('stored values keep their type, and texts are stored without quotes', async () => {
  await preferences.set('lastAuthed', 7)
  await preferences.set('QuickDepositDontShowAgain', true)
  await preferences.set('locale', 'sk')
  await preferences.set('cache_account_1', account)
  // Looks at the raw texts: 'sk' has no JSON quotes, and the number 7 is stored as '7'. The reads
  // below must restore the types.
  expect([localStorage['CapacitorStorage.lastAuthed'], localStorage['CapacitorStorage.locale']]).toEqual(['7', 'sk'])
  expect(await preferences.get('lastAuthed')).toBe(7)
  expect(await preferences.get('QuickDepositDontShowAgain')).toBe(true)
  expect(await preferences.get('locale')).toBe('sk')
  expect(await preferences.get('cache_account_1')).toEqual(account)
})

test('only the values of the client are deleted', async () => {
  await preferences.set('cache_account_1', {})
  await preferences.set('OnboardingInProgress', {})
  await preferences.set('locale', 'sk')
  pageStorage.set('scrollPosition', 3)
  pageStorage.set('EW_OPENED', false)
  await deleteClientValues()
  // In a browser both stores end up in `localStorage`, and only `preferences` adds the prefix. The
  // keys are sorted because their order in the storage is not part of the test.
  expect(Object.keys(localStorage).sort()).toEqual(['CapacitorStorage.locale', 'EW_OPENED'])
})

test('a full storage causes no error, only a log entry', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  // Both stores write through this method. In `preferences.set` the error becomes a rejected
  // promise, in `pageStorage.set` it is thrown directly, so the test covers both ways of catching
  // it.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError')
  })
  await preferences.set('newBlogIds', [])
  pageStorage.set('EW_OPENED', false)
  expect(logged.mock.calls).toEqual([['QuotaExceededError'], ['QuotaExceededError']])
  full.mockRestore()
  logged.mockRestore()
})
