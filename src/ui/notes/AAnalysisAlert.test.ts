// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import AAnalysisAlert from './AAnalysisAlert.vue'

test('who puts a note away does not tap it', async () => {
  const onClick = vi.fn()
  const note = mount(AAnalysisAlert, { attrs: { onClick }, slots: { default: 'Nový dokument' } })
  await note.trigger('click')
  await note.find('button').trigger('click')
  expect([onClick.mock.calls.length, note.text()]).toEqual([1, ''])
})
