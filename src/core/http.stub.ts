import { AxiosError, type AxiosResponse } from 'axios'
import { http } from './http'

/**
 * A back end for unit tests. It answers by the last part of the path: with a value, a promise or a function's result;
 * a number refuses with that status, an error means that no answer came. Whatever it does not know, it accepts.
 */
export function stubBackEnd() {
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
    const reply = { data, status, statusText: '', headers: {}, config } as AxiosResponse
    if (status !== 200) throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, null, reply)
    return reply
  }
  return stub
}
