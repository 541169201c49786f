import { expect, test } from 'vitest'
import { onlyLatest, voidOlderCalls } from './latest'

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
