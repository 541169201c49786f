import { expect, test } from 'vitest'
import { onlyLatest, voidOlderCalls } from './latest'
import { PagedList } from './paged-list'

const slowly = (reply: string, milliseconds: number) =>
  new Promise<string>((answer, refuse) =>
    setTimeout(() => (reply === 'failure' ? refuse(new Error(reply)) : answer(reply)), milliseconds),
  )

test('only the reply to the newest call arrives, whatever the order of the replies', async () => {
  const load = onlyLatest(slowly)
  expect(await Promise.all([load('failure', 20), load('A', 10), load('B', 1)])).toEqual([undefined, undefined, 'B'])
})

test('a sign-out makes calls void that are still on their way', async () => {
  const load = onlyLatest(slowly)
  const before = load('A', 1)
  voidOlderCalls()
  expect([await before, await load('B', 1)]).toEqual([undefined, 'B'])
})

test('a list asks for a failed page again, drops rows that it has, and starts anew', async () => {
  const pages: Record<number, { id: number }[]> = { 1: [{ id: 1 }, { id: 2 }], 2: [{ id: 2 }, { id: 3 }], 3: [] }
  let broken = true
  const list = new PagedList(async (page) => {
    if (page === 2 && broken) throw new Error('no connection')
    return pages[page]!
  })
  await list.loadMore()
  await expect(list.loadMore()).rejects.toThrow()
  broken = false
  await list.loadMore()
  expect(list.rows.map((row) => row.id)).toEqual([1, 2, 3])
  await list.loadMore()
  expect(list.isComplete).toBe(true)
  await list.refresh()
  expect([list.rows.length, list.isComplete]).toEqual([2, false])
})
