import { CanceledError } from 'axios'
import { afterEach, expect, test, vi } from 'vitest'
import { sendChange, watchForNew, watchForState } from './send-change'

afterEach(() => vi.useRealTimers())

const lost = new Error('no response')
const fail = () => Promise.reject(lost)

test.each<[string, () => Promise<boolean>, boolean]>([
  ['succeeds if the server has made it', async () => true, true],
  ['fails if the server has not made it', async () => false, false],
  ['fails if the server does not say', fail, false],
])('a change without a response %s', async (_, isDone, succeeds) => {
  const outcome = expect(sendChange(fail, isDone))
  await (succeeds ? outcome.resolves.toBe(undefined) : outcome.rejects.toBe(lost))
})

test('after a sign-out the server is not asked', async () => {
  const isDone = vi.fn(async () => true)
  await expect(sendChange(() => Promise.reject(new CanceledError()), isDone)).rejects.toThrow()
  expect(isDone).not.toHaveBeenCalled()
})

test('only an entry that was not in the list before counts as new', async () => {
  let ids: number[] | undefined = [1]
  const findIds = async () => ids ?? fail()
  const isAdded = await watchForNew(findIds)
  expect(await isAdded()).toBe(false)
  ids = [2, 1]
  expect(await isAdded()).toBe(true)
  ids = undefined
  const isUnknown = await watchForNew(findIds)
  ids = [2]
  expect(await isUnknown()).toBe(false)
})

test('a server that does not answer delays neither the change nor its error for long', async () => {
  vi.useFakeTimers()
  const isAdded = watchForNew(() => new Promise(() => {}))
  await vi.advanceTimersByTimeAsync(5000)
  const outcome = expect(sendChange(fail, await isAdded)).rejects.toBe(lost)
  await vi.advanceTimersByTimeAsync(5000)
  await outcome
})

test.each<[string, () => Promise<boolean>, boolean]>([
  ['was not there before shows', async () => false, true],
  ['was there before does not show', async () => true, false],
  ['may have been there before does not show', fail, false],
])('a state that %s that the change is made', async (_, before, isMade) => {
  let isThere = before
  const isDone = await watchForState(() => isThere())
  isThere = async () => true
  expect(await isDone()).toBe(isMade)
})
