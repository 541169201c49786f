// @vitest-environment jsdom
import { modalController } from '@ionic/vue'
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { h, nextTick } from 'vue'
import AModal from './AModal.vue'

vi.mock('../../core/device', () => ({ isPhone: () => false, platform: () => 'ios' }))
vi.mock('@capacitor/keyboard', async (original) => ({
  ...(await original<object>()),
  Keyboard: { setResizeMode: async ({ mode }: { mode: string }) => void modes.push(mode) },
}))

const modes: string[] = []

let sheet: ReturnType<typeof mountSheet>
const mountSheet = () => mount(AModal, { attachTo: document.body, slots: { default: '<h2>Naozaj?</h2>' } })
const isOpen = () => Boolean(document.querySelector('ion-modal.show-modal:not(.overlay-hidden) h2'))
beforeEach(() => {
  modes.length = 0
  sheet = mountSheet()
})
afterEach(() => sheet.unmount())

it.each([
  ['the screen', () => sheet.vm.closeModal()],
  ['its content', () => modalController.dismiss()],
])('closed by %s, it sends one event and can open again', async (_, close) => {
  for (const times of [1, 2]) {
    await sheet.vm.openModal()
    await expect.poll(async () => (await modalController.getTop())?.isOpen && isOpen()).toBe(true)
    await close()
    await expect.poll(isOpen).toBe(false)
    expect(sheet.emitted('modalClosed')).toHaveLength(times)
  }
})

it('restores how the shell handles the keyboard, also when the sheet is removed with its screen', async () => {
  await sheet.vm.openModal()
  await sheet.vm.closeModal()
  await sheet.vm.openModal(true)
  await sheet.vm.closeModal()
  await sheet.vm.openModal()
  sheet.unmount()
  expect(modes).toEqual(['none', 'native', 'native', 'none', 'native'])
  sheet = mountSheet()
  const isOpened = sheet.vm.openModal()
  sheet.unmount()
  await isOpened
  expect(modes.at(-1)).toBe('native')
})

it('is removed if its screen closes while it opens', async () => {
  const screen = mount(
    () =>
      h(
        'section',
        h(AModal, () => h('h2', 'Naozaj?')),
      ),
    { attachTo: document.body },
  )
  const { openModal, closeModal } = screen.getComponent(AModal).vm
  await openModal()
  await expect.poll(isOpen).toBe(true)
  await closeModal()
  await expect.poll(isOpen).toBe(false)
  await openModal()
  await nextTick()
  screen.unmount()
  sheet.unmount()
  await expect.poll(() => document.querySelector('ion-modal')).toBeNull()
})
