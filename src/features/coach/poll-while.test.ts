import { afterEach, expect, test, vi } from 'vitest'
import { effectScope, reactive, ref } from 'vue'
import { moneyChanged } from './money-changed'
import { pollWhile } from './poll-while'

vi.mock('./money-changed', () => ({ moneyChanged: vi.fn() }))
vi.useFakeTimers()
const screen = effectScope()
afterEach(() => screen.stop())

test('requests are repeated until the change is made, less often after an error', async () => {
  const isPending = ref(true)
  const query = reactive({ isError: false, refetch: vi.fn() })
  screen.run(() => pollWhile(isPending, query))
  const sentWithin = async (seconds: number) => {
    query.refetch.mockClear()
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return query.refetch.mock.calls.length
  }
  expect(await sentWithin(9)).toBe(3)
  query.isError = true
  expect(await sentWithin(11)).toBe(1)
  query.isError = false
  expect(await sentWithin(9)).toBe(3)
  expect(moneyChanged).not.toHaveBeenCalled()
  isPending.value = false
  expect(await sentWithin(9)).toBe(0)
  expect(moneyChanged).toHaveBeenCalledOnce()
})
