import { AxiosError } from 'axios'
import { beforeEach, expect, test } from 'vitest'
import { sendOnce, unknownResultMessage } from './send-once'

const noResponse = new AxiosError('cut off', 'ERR_NETWORK')
const refused = new AxiosError('Refused', 'ERR_BAD_REQUEST', undefined, null, { status: 500 } as never)

let saved: number[]
/** The error of the request that lists the saved payments. */
let failure: Error | undefined
beforeEach(() => {
  saved = [7] // an older payment with the same name and amount
  failure = undefined
})
async function findIds() {
  if (failure) throw failure
  return [...saved]
}
const save = async () => saved.push(saved.length)
const lose = async () => Promise.reject(noResponse)
const saveWithoutResponse = async () => {
  await save()
  throw noResponse
}
const coffee = (send: () => Promise<unknown>) => ({ what: 'Coffee 2.50', findIds, send })

test('a payment counts as saved if only the response was lost', async () => {
  await sendOnce({}, coffee(saveWithoutResponse))
  expect(saved).toHaveLength(2)
})

test('a payment that was not saved is sent again on the next try', async () => {
  const draft = {}
  await expect(sendOnce(draft, coffee(lose))).rejects.toBe(noResponse)
  await sendOnce(draft, coffee(save))
  expect(saved).toHaveLength(2)
})

test('a payment that was saved late is not sent again, but a different one is', async () => {
  const draft = {}
  await expect(sendOnce(draft, coffee(lose))).rejects.toBe(noResponse)
  await save()
  await sendOnce(draft, coffee(save))
  expect(saved).toHaveLength(2)
  await sendOnce(draft, { ...coffee(save), what: 'Tea 2.50' })
  await sendOnce({}, coffee(save))
  expect(saved).toHaveLength(4)
})

test('if the result is unknown, the client is told so, and the next try checks it', async () => {
  const draft = {}
  const loseAll = () => {
    failure = noResponse
    return saveWithoutResponse()
  }
  const doubt = await sendOnce(draft, coffee(loseAll)).catch((reason) => reason)
  expect(unknownResultMessage(doubt)).toMatch('nevieme')
  failure = undefined
  await sendOnce(draft, coffee(save))
  expect(saved).toHaveLength(2)
})

test('nothing is sent without a connection, but a payment can be saved if the list fails', async () => {
  failure = noResponse
  await expect(sendOnce({}, coffee(save))).rejects.toBe(noResponse)
  expect(saved).toHaveLength(1)
  failure = refused
  await sendOnce({}, coffee(save))
  expect(saved).toHaveLength(2)
})

test('a rejected payment shows the error of the server', async () => {
  const reason = await sendOnce(
    {},
    coffee(() => Promise.reject(refused)),
  ).catch((reason) => reason)
  expect(reason).toBe(refused)
  expect(unknownResultMessage(reason)).toBeUndefined()
})
