// @vitest-environment jsdom
import type { AxiosAdapter, InternalAxiosRequestConfig } from 'axios'
import { AxiosError } from 'axios'
import { beforeEach, expect, test, vi } from 'vitest'
import { _createErrorMessage, endCalls, http, useToken, wHttp } from './http'
import { refreshExpired } from './refresh'

let token = ''
let valid = ''
let sent: string[] = []

const reply = (config: InternalAxiosRequestConfig, status: number, data: unknown) => ({
  data,
  status,
  config,
  statusText: '',
  headers: {},
})
/** A back end that knows one valid token. */
const backEnd: AxiosAdapter = async (config) => {
  sent.push(`${config.url} ${config.headers.Authorization}`)
  if (config.url === '/slow') await new Promise((done) => setTimeout(done, 60))
  if (config.headers.Authorization === `Bearer ${valid}`) return reply(config, 200, JSON.stringify(config.url))
  throw new AxiosError('Refused', 'ERR', config, null, reply(config, 401, { error: 'expired' }))
}

const fnRefreshToken = vi.fn<() => Promise<string>>()
refreshExpired.init({ keyToken: 'Authorization', fnRefreshToken, currentToken: () => token })
useToken(() => token)
http.defaults.adapter = backEnd

beforeEach(() => {
  ;[token, valid, sent] = ['old', 'new', []]
  fnRefreshToken.mockReset().mockImplementation(async () => {
    await new Promise((done) => setTimeout(done, 20))
    token = 'new'
    return 'Bearer new'
  })
})

test('calls that fail together share one refresh and all succeed', async () => {
  expect(await Promise.all(['/a', '/b', '/c'].map((url) => wHttp.get(url)))).toEqual(['/a', '/b', '/c'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('a refused refresh fails every waiting call with its own failure', async () => {
  fnRefreshToken.mockRejectedValue(new Error('refused'))
  const outcomes = await Promise.allSettled(['/a', '/b'].map((url) => wHttp.get(url)))
  expect(outcomes.map((outcome) => (outcome as PromiseRejectedResult).reason.message)).toEqual(['refused', 'refused'])
})

test('a call that is refused again after the refresh fails for good', async () => {
  valid = 'another'
  await expect(wHttp.get('/a')).rejects.toMatchObject({ response: { status: 401 } })
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('a call that starts during a refresh goes out later with the new token; a marked one goes at once, unchanged', async () => {
  const first = wHttp.get('/a')
  await vi.waitFor(() => expect(refreshExpired.isRefreshing).toBe(true), { interval: 1 })
  const later = wHttp.get('/later')
  const code = wHttp.post('/code', undefined, {
    skipAuthRefresh: true,
    headers: { Authorization: 'Bearer before-sms' },
  })
  await expect(code).rejects.toMatchObject({ response: { status: 401 } })
  expect(await Promise.all([first, later])).toEqual(['/a', '/later'])
  expect(sent.filter((call) => /later|code/.test(call))).toEqual(['/code Bearer before-sms', '/later Bearer new'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('a call refused after the refresh goes out again with the token that it won', async () => {
  const slow = wHttp.get('/slow')
  await wHttp.get('/a')
  expect(await slow).toBe('/slow')
  expect(sent.filter((call) => call.startsWith('/slow'))).toEqual(['/slow Bearer old', '/slow Bearer new'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test.each([
  ['signs out', ''],
  ['hands the phone to somebody else', 'new'],
])('a client who %s hears of no call any more, and none goes out in the next one’s name', async (_, tokenThen) => {
  const calls = [wHttp.get('/waits for the refresh'), wHttp.get('/slow'), wHttp.get_data('/another')]
  await vi.waitFor(() => expect(refreshExpired.isRefreshing).toBe(true), { interval: 1 })
  calls.push(wHttp.post('/held back'))
  fnRefreshToken.mockClear()
  endCalls()
  token = tokenThen
  const outcomes = await Promise.allSettled(calls)
  expect(outcomes.map((outcome) => _createErrorMessage((outcome as PromiseRejectedResult).reason))).toEqual(
    calls.map(() => ''),
  )
  expect(sent.filter((call) => !call.endsWith('Bearer old'))).toEqual([])
  expect(fnRefreshToken).not.toHaveBeenCalled()
})
