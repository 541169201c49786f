import { afterEach, expect, it, vi } from 'vitest'
import { loader } from './loader'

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
