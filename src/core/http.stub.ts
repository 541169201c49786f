import { AxiosError, type AxiosResponse } from 'axios'
import { http } from './http'

/**
 * A mock server for unit tests. `answers` has a response for the last part of a path: a value, a promise or a function.
 * A number is the status of an error, and an `Error` means that there is no response. Other requests succeed.
 */
export function stubServer() {
  const stub = {
    answers: {} as Record<string, unknown>,
    sent: [] as { call: string; token?: string; body?: any }[],
    reset(answers: Record<string, unknown>) {
      stub.answers = answers
      stub.sent = []
    },
  }
  http.defaults.adapter = async (config) => {
    const [, path = ''] = config.url!.split('?')[0]!.split('/v1/')
    const token = String(config.headers.Authorization ?? '').replace('Bearer ', '')
    const body = config.data && JSON.parse(config.data)
    stub.sent.push({ call: `${config.method!.toUpperCase()} ${path.replace('auth/', '')}`, token, body })
    const known = stub.answers[path.split('/').at(-1)!]
    const answer = await (typeof known === 'function' ? known(body) : known)
    if (answer instanceof Error) throw new AxiosError(answer.message, 'ERR_NETWORK', config)
    const status = typeof answer === 'number' ? answer : 200
    const data = status === 200 ? (answer ?? {}) : { error: 'No.' }
    const response = { data, status, statusText: '', headers: {}, config } as AxiosResponse
    if (status !== 200) throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, null, response)
    return response
  }
  return stub
}
