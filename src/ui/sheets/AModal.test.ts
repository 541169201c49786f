// @vitest-environment jsdom
import { modalController } from '@ionic/vue'
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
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
    await vi.waitFor(async () => expect((await modalController.getTop())?.isOpen && isOpen()).toBe(true), 4000)
    await close()
    await vi.waitFor(() => expect(isOpen()).toBe(false), 4000)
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
})
