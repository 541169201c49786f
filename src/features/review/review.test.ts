// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { preferences } from '../../core/device'
import { ExponeaTracking } from '../../core/tracking'
import { closeOnBack } from '../../ui/sheets/back-button'
import AReviewModalFeedback from './AReviewModalFeedback.vue'
import { answer, openReviewModal } from './review'

const present = vi.fn()
vi.mock('@ionic/vue', async (original) => ({
  ...(await original<object>()),
  modalController: { create: async () => ({ present }), dismiss: async () => true },
}))

const stored = async () => preferences.get('app_review_modal')
const store = (date: string, numberOfDisplays = 0, alreadySubmited = false) =>
  preferences.set('app_review_modal', { date, numberOfDisplays, alreadySubmited })
async function start(time: string) {
  vi.setSystemTime(new Date(time))
  await openReviewModal()
  await vi.advanceTimersByTimeAsync(30_000)
  await vi.dynamicImportSettled()
}
beforeEach(() => {
  vi.useFakeTimers()
  present.mockClear()
  location.hash = ''
})
afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

it('stores the first start and does not ask', async () => {
  await start('2024-03-01T23:59')
  expect(await stored()).toEqual({ date: '2024-03-01', numberOfDisplays: 0, alreadySubmited: false })
  expect(present).not.toHaveBeenCalled()
})

it.each<[string, string, Parameters<typeof store>, string, boolean]>([
  ['not before the 30th day', '2024-03-30T23:50', ['2024-03-01'], '', false],
  ['from the 30th day, also after a change to summer time', '2024-03-31T00:10', ['2024-03-01'], '', true],
  ['a fourth time', '2025-01-01T08:00', ['2024-03-01', 3], '', true],
  ['never a fifth time', '2025-01-01T08:00', ['2024-03-01', 4], '', false],
  ['not after an answer', '2025-01-01T08:00', ['2024-03-01', 0, true], '', false],
  ['not in the middle of a deposit', '2025-01-01T08:00', ['2024-03-01'], '#/authed/quick-deposit', false],
  ['over the introduction', '2025-01-01T08:00', ['2024-03-01'], '#/guest/onboarding-slider', true],
])('asks: %s', async (_, now, state, hash, asks) => {
  await store(...state)
  location.hash = hash
  await start(now)
  expect(present).toHaveBeenCalledTimes(Number(asks))
  expect(await stored()).toMatchObject({ numberOfDisplays: (state[1] ?? 0) + Number(asks) })
})

it('does not appear over an open menu', async () => {
  const menu = mount({ setup: () => (closeOnBack(() => {}), () => null) })
  await store('2024-03-01')
  await start('2025-01-01T08:00')
  expect(present).not.toHaveBeenCalled()
  menu.unmount()
})

it('does not ask again after an answer', async () => {
  vi.setSystemTime(new Date('2024-04-01T08:00'))
  await answer('positive')
  expect(await stored()).toEqual({ date: '2024-04-01', numberOfDisplays: 4, alreadySubmited: true })
})

it('sends the feedback only once after a double tap', async () => {
  vi.useRealTimers()
  const track = vi.spyOn(ExponeaTracking, 'track').mockResolvedValue(true)
  vi.spyOn(ExponeaTracking, 'isTrackingAllowed').mockResolvedValue(true)
  const sheet = mount(AReviewModalFeedback, { global: { stubs: { SheetPanel: true }, renderStubDefaultSlot: true } })
  await sheet.find('textarea').setValue('Tmavý vzhľad')
  const [send] = sheet.findAll('ion-button').filter((button) => button.text() === 'Odoslať')
  await Promise.all([send!.trigger('click'), send!.trigger('click')])
  await expect.poll(() => track).toHaveBeenCalled()
  expect(track.mock.calls).toEqual([['app_review', { sentiment: 'negative', feedback: 'Tmavý vzhľad' }]])
})
