// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import AAnalysisAlert from './AAnalysisAlert.vue'

test('closing a note does not count as a tap on it', async () => {
  const onClick = vi.fn()
  const note = mount(AAnalysisAlert, { attrs: { onClick }, slots: { default: 'Nový dokument' } })
  await note.trigger('click')
  await note.find('button').trigger('click')
  expect([onClick.mock.calls.length, note.text()]).toEqual([1, ''])
})
