// @vitest-environment jsdom
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { presentToast } from '../notes/toast'
import QueryContent from './QueryContent.vue'

vi.mock('../notes/toast')
afterEach(() => vi.clearAllMocks())

test.each([
  ['known data that cannot be loaded again is shown with a toast', ['known'], false, 'Zuzana', 1],
  ['data that cannot be loaded at all is replaced by the error', ['unknown'], false, 'Znova načítať', 0],
  ['one message is enough if only some data is known', ['known', 'unknown'], false, 'Znova načítať', 0],
  ['no toast appears while the client fills in a form', ['known'], true, 'Zuzana', 0],
])('%s', async (_, kinds, quiet, text, toasts) => {
  const query = reactive(
    kinds.map((kind) => ({
      data: kind === 'known' ? {} : undefined,
      error: undefined as unknown,
      isFetching: true,
      isLoadingError: false,
      refetch: () => {},
    })),
  )
  const part = mount(QueryContent, { props: { query, quiet }, slots: { default: 'Zuzana' } })
  for (const one of query)
    Object.assign(one, { isFetching: false, error: new Error('No connection'), isLoadingError: !one.data })
  await flushPromises()
  expect(part.text()).toContain(text)
  expect(presentToast).toHaveBeenCalledTimes(toasts)
})
