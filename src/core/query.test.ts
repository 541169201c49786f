import { beforeEach, expect, test, vi } from 'vitest'
import { isCancelled } from './http'
import { queryClient, storedQuery } from './query'

let answers: ((response: string | Error) => void)[]
const queryFn = () =>
  new Promise<string>((resolve, reject) =>
    answers.push((response) => (response instanceof Error ? reject(response) : resolve(response))),
  )
const make = () => storedQuery(() => ({ queryKey: ['test'], queryFn }))
beforeEach(() => {
  queryClient.clear()
  answers = []
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

test('after a change all callers get the new response, and the older one is ignored', async () => {
  const list = make()
  const waiting = [list.ready(), list.load(), list.reload()]
  expect(answers).toHaveLength(2) // screens that open together share a request
  answers[1]!('after the change')
  answers[0]!('before it')
  expect(await Promise.all(waiting)).toEqual(Array(3).fill('after the change'))
  expect(list.data.value).toBe('after the change')
})

test('an older response that arrives late does not overwrite the response to a change', async () => {
  const list = make()
  const waiting = list.load()
  list.data.value = 'changed'
  answers[0]!('before the change')
  expect(await waiting).toBe('changed')
  expect(list.data.value).toBe('changed')
})

test('a response is used again for some time, an error never', async () => {
  vi.useFakeTimers()
  const list = make()
  const first = list.ready()
  answers[0]!(new Error())
  await expect(first).rejects.toThrow()
  expect(list.error.value).toBeTruthy()
  void list.ready()
  answers[1]!('list')
  await list.ready()
  await list.load(1000)
  expect(answers).toHaveLength(2)
  vi.advanceTimersByTime(1000)
  await list.ready()
  const second = list.load(1000)
  expect(answers).toHaveLength(3)
  answers[2]!('newer list')
  expect(await second).toBe('newer list')
  vi.useRealTimers()
})

test('data is loaded again if the clock was set back since', async () => {
  vi.useFakeTimers()
  const list = make()
  const first = list.load()
  answers[0]!('list')
  await first
  vi.setSystemTime(Date.now() - 3_600_000)
  const second = list.load(1000)
  answers[1]!('newer list')
  expect(await second).toBe('newer list')
  vi.useRealTimers()
})

test('a sign-out deletes the data, and a late response does not bring them back', async () => {
  const list = make()
  list.data.value = 'of the client'
  const waiting = list.load()
  queryClient.clear()
  expect(list.data.value).toBe(undefined)
  answers[0]!('late')
  await expect(waiting).rejects.toSatisfy(isCancelled)
  expect(list.data.value).toBe(undefined)
})
