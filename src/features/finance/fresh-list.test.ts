import { expect, test, vi } from 'vitest'
import { freshList } from './fresh-list'

function makeList() {
  const calls: { resolve: (reply: string) => void; reject: (failure: Error) => void }[] = []
  const kept: string[] = []
  const ask = () => new Promise<string>((resolve, reject) => calls.push({ resolve, reject }))
  return { calls, kept, list: freshList(ask, (reply) => kept.push(reply)) }
}

test('screens that open together share a call; a change asks anew, and everybody waits for that', async () => {
  const { calls, kept, list } = makeList()
  const waiting = [list.ready(), list.load(), list.refresh()]
  expect(calls).toHaveLength(2)
  calls[0]!.resolve('before the change')
  calls[1]!.resolve('after it')
  await Promise.all(waiting)
  expect(kept).toEqual(['after it'])
})

test('what has come is asked for again only when it is older than a second, or after a failure', async () => {
  vi.useFakeTimers()
  const { calls, list } = makeList()
  const first = list.ready()
  calls[0]!.reject(new Error())
  await expect(first).rejects.toThrow()
  void list.ready()
  calls[1]!.resolve('')
  await list.ready()
  await list.load()
  expect(calls).toHaveLength(2)
  vi.advanceTimersByTime(1000)
  await list.ready()
  void list.load()
  expect(calls).toHaveLength(3)
  vi.useRealTimers()
})
