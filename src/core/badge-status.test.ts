// @vitest-environment jsdom
import { afterEach, expect, it, vi } from 'vitest'
import { BadgeStatus } from './badge-status'
import { WEmitter } from './bus'
import { preferences } from './device'

const store = (key: 'newNotificationIds' | 'seenNotificationIds', ...ids: string[]) =>
  preferences.set(
    key,
    ids.map((id) => `notification_${id}`),
  )
afterEach(() => localStorage.clear())

it('counts the new items that the client has not seen', async () => {
  expect(await BadgeStatus.get('Notification')).toBe('')
  await store('newNotificationIds', '1', '2', 'a_b')
  await store('seenNotificationIds', '2')
  expect(await BadgeStatus.get('Notification')).toBe(2)
  await BadgeStatus.markRead('notification', 1)
  await BadgeStatus.markRead('Notification', 'a_b')
  expect(await BadgeStatus.get('Notification')).toBe('')
})

it('stores a seen item once, but sends an event each time', async () => {
  const hidden = vi.fn()
  WEmitter.eventBus.on('hideNewTag', hidden)
  await store('newNotificationIds', '7')
  for (const id of [7, 7, 8]) await BadgeStatus.markRead('notification', id)
  expect(await preferences.get('seenNotificationIds')).toEqual(['notification_7'])
  expect(hidden.mock.calls.flat()).toEqual(['notification_7', 'notification_7', 'notification_8'])
})
