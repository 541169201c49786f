import { beforeEach, expect, test } from 'vitest'
import { PagedList } from './paged-list'

interface Row {
  type: string
  id: number | string
}
const rows = (...ids: (number | string)[]) => ids.map((id) => ({ type: 'blog', id }))

let pages: Record<number, Row[] | undefined> = {}
const load = async (page: number) => {
  if (!pages[page]) throw new Error('no connection')
  return pages[page]
}
const key = ({ type, id }: Row) => `${type} ${id}`
const ids = (list: PagedList<Row>) => list.rows.map(({ id }) => id)

beforeEach(() => (pages = { 1: rows(1, 2), 2: rows('2', 3), 3: [] }))

test('loads a failed page again, and leaves out rows that are already in the list', async () => {
  const list = new PagedList({ load, key })
  pages[1]!.push({ type: 'podcast', id: 1 })
  await list.loadMore()
  delete pages[2]
  await expect(list.loadMore()).rejects.toThrow()
  pages[2] = rows('2', 3)
  await list.loadMore()
  expect([ids(list), list.isComplete]).toEqual([[1, 2, 1, 3], false])
  await list.loadMore()
  expect(list.isComplete).toBe(true)
})

test('starts again at the first page, but keeps its rows if that fails', async () => {
  const list = new PagedList({ load, key })
  await list.loadMore()
  await list.loadMore()
  pages = { 3: rows(4) }
  await expect(list.refresh()).rejects.toThrow()
  await list.loadMore()
  expect(ids(list)).toEqual([1, 2, 3, 4])
  pages = { 1: rows(5) }
  await list.refresh()
  expect(ids(list)).toEqual([5])
})

test('adds new rows at the top, and then loads the complete next page', async () => {
  const list = new PagedList({ load, key })
  await list.loadMore()
  pages = { 1: rows(0, 1), 2: rows(2, 3) }
  await list.loadNew()
  expect(list.rows[1]).toBe(pages[1]![1]) // it may have changed
  await list.loadMore()
  expect(ids(list)).toEqual([0, 1, 2, 3])
})

test('adds new rows also if the user scrolls to the next page before they are loaded', async () => {
  const list = new PagedList({ load, key })
  await list.loadMore()
  pages = { 1: rows(0, 1), 2: rows(2, 3) }
  await Promise.all([list.loadNew(), list.loadMore()])
  expect(ids(list)).toEqual([0, 1, 2, 3])
})

test('starts again if the first page has only new rows, because there may be more on the second one', async () => {
  const list = new PagedList({ load, key, size: 2 })
  await list.loadMore()
  pages = { 1: rows(9, 8), 2: rows(7, 1), 3: rows(2) }
  await list.loadNew()
  await list.loadMore()
  await list.loadMore()
  expect([ids(list), list.isComplete]).toEqual([[9, 8, 7, 1, 2], true])
})

test('a request that was replaced by a newer one waits for the newer one', async () => {
  const answers: ((rows: Row[]) => void)[] = []
  const list = new PagedList({ load: () => new Promise<Row[]>((answer) => answers.push(answer)), key })
  const seen = list.loadMore().then(() => ids(list))
  const newer = list.refresh()
  answers[0]!(rows(1))
  await Promise.resolve()
  answers[1]!(rows(2))
  await newer
  expect(await seen).toEqual([2])
})

test('a page that is not full is the last one if the pages have a size', async () => {
  pages[2] = rows(3)
  const list = new PagedList({ load, key, size: 2 })
  await list.loadMore()
  expect(list.isComplete).toBe(false)
  await list.loadMore()
  expect(list.isComplete).toBe(true)
})

test('continues with stored rows, even if one of them was deleted meanwhile', async () => {
  const list = new PagedList({ load, key, size: 2 })
  list.resume(rows(1, 3, 4), false) // 2 was deleted, so the server's second page begins with 4
  pages = { 2: rows(4, 5) }
  await list.loadMore()
  expect(ids(list)).toEqual([1, 3, 4, 5])
})
