// @vitest-environment jsdom
import { afterEach, expect, it } from 'vitest'
import { loader } from './loader'

const later = (time: number) => new Promise((resolve) => setTimeout(resolve, time))
const shown = () => [...document.querySelectorAll('ion-loading')].map((overlay) => overlay.message)
afterEach(loader.clearLoading)

it('shows no message while responses are fast, and then only one at a time', async () => {
  loader.startLoading('Vytváranie účtu...')
  loader.startLoading()
  await later(100)
  expect([loader.isLoading(), ...shown()]).toEqual([true])
  loader.clearLoading()
  loader.startLoading('Načítavanie...')
  await expect.poll(shown).toEqual(['Načítavanie...'])
  loader.startLoading('Vytváranie účtu...')
  loader.clearLoading()
  await expect.poll(shown).toEqual([])
  await later(500)
  expect([loader.isLoading(), ...shown()]).toEqual([false])
})

it('gives the focus back after the page was blocked', async () => {
  const box = document.body.appendChild(document.createElement('input'))
  box.focus()
  loader.startLoading()
  box.blur()
  loader.clearLoading()
  await expect.poll(() => document.activeElement).toBe(box)
})
