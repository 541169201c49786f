// @vitest-environment jsdom
import { expect, it, vi } from 'vitest'
import { type Answer, emit, installBridge } from './bridge.ts'

const plugins = {
  Shop: { open: ({ hours }: { hours: number[] }) => ({ hours }) },
  Clock: {
    watch({ callbackId, from }: { callbackId: string; from: number }, answer: Answer) {
      for (const tick of [from, from + 1]) answer({ callbackId, tick })
    },
  },
}
let broken = false
installBridge('android', plugins, async () => {
  if (broken) throw Object.assign(new Error('Broken for now'), { code: 'osError' })
})
const { CapacitorException, registerPlugin } = await import('@capacitor/core') // looks for a bridge when it loads
const shop = registerPlugin<any>('Shop')
const clock = registerPlugin<any>('Clock')

it('rejects with the error class that plugins check for', async () => {
  broken = true
  const failure = await shop.open({ hours: [8] }).catch((error: unknown) => error)
  const heard = vi.fn()
  await clock.watch({ from: 3 }, heard)
  await expect.poll(() => heard).toHaveBeenCalledWith(null, 'Broken for now')
  broken = false
  expect(failure).toBeInstanceOf(CapacitorException)
  expect(failure).toMatchObject({ message: 'Broken for now', code: 'osError' })
  expect(await shop.open({ hours: [8] })).toEqual({ hours: [8] })
})

it('calls a callback several times, with the id that the caller got', async () => {
  const heard = vi.fn()
  const id = await clock.watch({ from: 3 }, heard)
  await expect.poll(() => heard.mock.calls).toEqual([3, 4].map((tick) => [{ callbackId: id, tick }]))
})

it('keeps an event until the first listener is added, if `keep` is set', async () => {
  emit('Shop.opened', { today: true }, true)
  emit('Shop.closed', { today: true })
  const [first, second, closed] = [vi.fn(), vi.fn(), vi.fn()]
  await shop.addListener('opened', first)
  await shop.addListener('opened', second)
  await shop.addListener('closed', closed)
  await expect.poll(() => first).toHaveBeenCalledExactlyOnceWith({ today: true })
  expect(second).not.toHaveBeenCalled()
  expect(closed).not.toHaveBeenCalled()
})

it('removes only the given listeners', async () => {
  const [removed, staying, elsewhere] = [vi.fn(), vi.fn(), vi.fn()]
  const handle = await shop.addListener('moved', removed)
  await shop.addListener('moved', staying)
  await clock.addListener('moved', elsewhere)
  await handle.remove()
  emit('Shop.moved')
  await shop.removeAllListeners()
  emit('Shop.moved')
  emit('Clock.moved')
  expect(removed).not.toHaveBeenCalled()
  expect(staying).toHaveBeenCalledOnce()
  expect(elsewhere).toHaveBeenCalledOnce()
})
