// @vitest-environment jsdom
import { expect, it } from 'vitest'
import { BadgeStatus } from '../../core/badge-status'
import { WEmitter } from '../../core/bus'
import { preferences } from '../../core/device'
import { badges } from './badges'

it('shows the current number of unseen notifications', async () => {
  await preferences.set('newNotificationIds', ['notification_1'])
  WEmitter.eventBus.emit('refreshBadges')
  await expect.poll(() => badges.notification).toBe(1)
  await BadgeStatus.markRead('notification', 1)
  await expect.poll(() => badges.notification).toBe('')
})
