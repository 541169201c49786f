import { expect, test } from 'vitest'
import { onlyLatest, ignoreRunningRequests } from './latest'

const slowly = (response: string, milliseconds: number) =>
  new Promise<string>((resolve, reject) =>
    setTimeout(() => (response === 'failure' ? reject(new Error(response)) : resolve(response)), milliseconds),
  )

test('only the response to the latest request is used, in whatever order the responses arrive', async () => {
  const load = onlyLatest(slowly)
  expect(await Promise.all([load('failure', 20), load('A', 10), load('B', 1)])).toEqual([undefined, undefined, 'B'])
})

test('responses to requests from before a sign-out are ignored', async () => {
  const load = onlyLatest(slowly)
  const before = load('A', 1)
  ignoreRunningRequests()
  expect([await before, await load('B', 1)]).toEqual([undefined, 'B'])
})
