import { afterEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { loader, useLoader } from './loader'

const settled = () => new Promise((resolve) => setTimeout(resolve, 100))
const shown = () => [...document.querySelectorAll('ion-loading')].map((overlay) => overlay.message)
afterEach(async () => {
  loader.clearLoading()
  await settled()
})

it.each<[string, ('startLoading' | 'clearLoading')[], string[]]>([
  ['starts twice, ends once', ['startLoading', 'startLoading', 'clearLoading'], []],
  ['ends before the overlay exists', ['startLoading', 'clearLoading'], []],
  ['ends and starts again at once', ['startLoading', 'clearLoading', 'startLoading'], ['Načítavanie...']],
  ['ends without a start', ['clearLoading', 'startLoading'], ['Načítavanie...']],
])('%s', async (_, steps, left) => {
  for (const step of steps) loader[step]()
  await settled()
  await vi.waitFor(() => expect(shown()).toEqual(left))
  expect(loader.isLoading()).toBe(left.length > 0)
})

it('keeps the text of the first operation', async () => {
  loader.startLoading('Vytváranie účtu')
  loader.startLoading()
  await vi.waitFor(() => expect(shown()).toEqual(['Vytváranie účtu...']))
})

it.each([
  ['quick', 900, false, false, false],
  ['slow', 1100, false, true, false],
  ['slow, beside an operation with its own overlay', 1100, true, true, true],
])('a screen that loads: %s', (_, time, startedBefore, during, afterwards) => {
  vi.useFakeTimers()
  if (startedBefore) loader.startLoading()
  const screen = effectScope()
  screen.run(() => useLoader(() => true))
  vi.advanceTimersByTime(time)
  expect(loader.isLoading()).toBe(during)
  screen.stop()
  expect(loader.isLoading()).toBe(afterwards)
  vi.useRealTimers()
})
