// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { preferences, secureStore } from '../core/device'
import { isCancelled, wHttp } from '../core/http'
import { stubServer } from '../core/http.stub'
import { wLogger } from '../core/log'
import { queryClient, setResponse } from '../core/query'
import { refreshExpired } from '../core/refresh'
import type { Place } from '../core/screen'
import type { Language } from '../core/languages'
import { language } from '../core/texts'
import { Translations } from '../core/translations'
import { hideWhile, untilVisible } from '../core/visible'
import { onTakeover } from './hooks'
import { isScreenLocked, screenBefore } from './lock'
import type { ClientInfo } from './records'
import { login, verifySMSCode } from './sign-in'
import { onSignOut } from './sign-out'
import { clientQuery, useUserStore } from './user'

const server = stubServer()
const fnRefreshToken = vi.fn(async () => 'Bearer new')
refreshExpired.init({ keyToken: 'Authorization', fnRefreshToken, currentToken: () => useUserStore().JWT })

const loginResponse = (token: string, client: object) => ({
  response: { token, user: { client: { locale: 'sk', ...client } } },
})
const credentials = { email: 'b@example.test', password: 'secret' }
const neverOnboard = () => Promise.reject(new Error('Has an account.'))
const route = (name: string, path = `/authed/${name}`) =>
  ({
    name,
    path,
    fullPath: path,
    params: {},
    query: { a: '1' },
    meta: { opensTo: ({ Notifications: 'guests', Contact: 'everyone' } as Record<string, string>)[name] },
  }) as unknown as Place
const guard = (to: string, from = '/guest/content') =>
  isScreenLocked(route(to)) ? (screenBefore(route(to), route('', from)) ?? 'the PIN') : 'open'

beforeEach(async () => {
  setActivePinia(createPinia())
  queryClient.clear()
  localStorage.clear()
  await Translations.setLocale('sk')
  server.reset({ client: { data: { firstname: 'Anna', locale: 'sk' } } })
  await secureStore.set('JWT', 'a')
  await secureStore.set('userPin', '1111')
  await useUserStore().init()
  await useUserStore().fetchClientInfo()
})

test('when another client signs in on a locked phone, the old session ends, and the new one needs the SMS code', async () => {
  const user = useUserStore()
  const [forgotten, takenOver] = [vi.fn(), vi.fn()]
  onSignOut(forgotten)
  onTakeover(takenOver)
  await preferences.set('cache_account_1', { number: '1', formatted: {} })
  await preferences.set('locale', 'sk')
  user.saveLastVisitedRoute(route('AccountDetail'))
  server.answers.login = loginResponse('b', { ledra_user_id: 7 })

  expect(await login(credentials, neverOnboard)).toMatchObject({ logged: true, onboardingInProgress: false })
  expect([user.JWT, user.userPin, user.clientInfo, user.lastVisitedRoute]).toEqual(['', '', {}, null])
  expect([forgotten.mock.calls.length, takenOver.mock.calls.length]).toEqual([1, 1])
  expect([await secureStore.get('JWT'), await secureStore.get('userPin')].filter(Boolean)).toEqual([])
  expect(await preferences.get('cache_account_1')).toBe(null)
  expect(await preferences.get('locale')).toBe('sk')
  expect(guard('AccountsDashboard')).toEqual({ name: 'Login' })

  expect(await verifySMSCode('1234')).toBe(true)
  expect(await secureStore.get('JWT')).toBe('b')
  expect(guard('AccountsDashboard')).toMatchObject({ name: 'PinCreation' })
  expect(server.sent.slice(-2)).toMatchObject([
    { call: 'POST 2fa/send', token: 'b' },
    { call: 'POST 2fa/verify', token: 'b' },
  ])
})

test('filters that an older version has kept at a sign-out do not stay for the next client', async () => {
  const user = useUserStore()
  await user.logout()
  await preferences.set('transactionSearchedAccounts', [['1103', false]])
  server.answers.login = loginResponse('b', { ledra_user_id: 7 })
  await login(credentials, neverOnboard)
  expect(await preferences.get('transactionSearchedAccounts')).toBe(null)
})

test('data that an open screen has loaded after the sign-out does not stay for the next client', async () => {
  await useUserStore().logout()
  queryClient.setQueryData(['accounts'], 'of the former client')
  server.answers.login = loginResponse('b', { ledra_user_id: 7 })
  await login(credentials, neverOnboard)
  expect(queryClient.getQueryData(['accounts'])).toBe(undefined)
})

test("a change of the language does not replace the client's record if it has not loaded yet", async () => {
  queryClient.clear()
  useUserStore().clientChanged({ locale: 'en' })
  expect(await queryClient.ensureQueryData(clientQuery)).toMatchObject({ firstname: 'Anna' })
})

test('after a wrong code, the token is not refreshed and the client can try again', async () => {
  const user = useUserStore()
  server.answers.login = loginResponse('b', { quillon_client_id: 7 })
  await login(credentials, neverOnboard)
  Object.assign(server.answers, { verify: 401, client: 401 })
  expect(await verifySMSCode('0000')).toBe(false)
  expect(fnRefreshToken).not.toHaveBeenCalled()
  server.answers.verify = '' // an empty response also means success
  expect([await verifySMSCode('1234'), user.JWT]).toEqual([true, 'b'])
})

test('if the response to a correct code was lost, the next try succeeds', async () => {
  const user = useUserStore()
  server.answers.login = loginResponse('b', { quillon_client_id: 7 })
  await login(credentials, neverOnboard)
  const silence = new Error('Network Error')
  Object.assign(server.answers, { verify: silence, client: silence })
  await expect(verifySMSCode('1234')).rejects.toThrow('Network Error')
  Object.assign(server.answers, { verify: 422, client: {} }) // the code is already used
  expect([await verifySMSCode('1234'), user.JWT]).toEqual([true, 'b'])
})

test('a client without an account needs no code, and is signed out if the onboarding cannot continue', async () => {
  const user = useUserStore()
  server.answers.login = loginResponse('b', { onboarding_primary_pending_hash: 'ob-1' })
  const unlocked: unknown[] = []
  const goOn = async (hash: string | null) => void unlocked.push(hash, user.JWT, user.authedViaPinOrBio)
  expect(await login(credentials, goOn)).toMatchObject({ logged: true, onboardingInProgress: true })
  expect(unlocked).toEqual(['ob-1', 'b', true])

  expect(await login(credentials, neverOnboard)).toEqual({ logged: false, wrongPassword: false })
  expect([user.JWT, user.authedViaPinOrBio]).toEqual(['', false])
})

test('a response that arrives after the sign-out is ignored', async () => {
  const user = useUserStore()
  let answer: (response: unknown) => void
  server.answers.client = new Promise((resolve) => (answer = resolve))
  const load = user.fetchClientInfo()
  await user.logout()
  answer!({ data: { firstname: 'Anna' } })
  await load
  expect(user.clientInfo).toEqual({})
})

test('log records name the client who is signed in, and nobody after the sign-out', async () => {
  const record = () => {
    wLogger.info('Any message')
    return (window._LTracker!.at(-1) as { message: string }).message
  }
  setResponse(clientQuery, { email: 'anna@example.test' } as ClientInfo)
  expect(record()).toContain('requested-by: anna@example.test')
  await useUserStore().logout()
  expect(record()).toContain('requested-by: null')
})

test('a message that waits for the unlock is not shown after a sign-out', async () => {
  const isLocked = ref(true)
  hideWhile(() => isLocked.value)
  const show = vi.fn()
  void untilVisible().then(show)
  await useUserStore().logout()
  isLocked.value = false
  await nextTick()
  await nextTick()
  expect(show).not.toHaveBeenCalled()
})

test('a response without a client does not change the known one', async () => {
  server.answers.client = {}
  await useUserStore().fetchClientInfo()
  expect(useUserStore().clientInfo.firstname).toBe('Anna')
})

test('the app takes a new PIN only while it is unlocked, and ends a session without a PIN when it locks', async () => {
  const user = useUserStore()
  expect([await user.choosePin('2222'), await secureStore.get('userPin')]).toEqual([false, '1111'])
  user.authedViaPinOrBio = true
  expect([await user.choosePin('2222'), await secureStore.get('userPin')]).toEqual([true, '2222'])

  server.answers.login = loginResponse('b', { ledra_user_id: 7 })
  await login(credentials, neverOnboard)
  await verifySMSCode('1234')
  user.lock()
  expect([user.JWT, await user.choosePin('3333')]).toEqual(['', false])
})

/** Starts the app with this data on the phone. */
async function restart(secrets: { JWT: string; userPin: string }) {
  for (const key of ['JWT', 'userPin'] as const) await secureStore.set(key, secrets[key])
  setActivePinia(createPinia())
  await useUserStore().init()
  return useUserStore()
}

test('a stored session without a PIN is used only after the server has said that it belongs to a new user', async () => {
  const user = await restart({ JWT: 'a', userPin: '' })
  server.reset({ client: new Error('Network Error') })
  await expect(wHttp.post_auth('/api/v1/onboarding/start')).rejects.toThrow('Network Error')
  expect(server.sent.map(({ call }) => call)).toEqual(['GET client'])

  server.reset({ client: { data: { ledra_user_id: null, quillon_client_id: null } } })
  await Promise.all([wHttp.post_auth('/api/v1/onboarding/start'), wHttp.get_auth('/api/v1/onboarding')])
  expect(server.sent.map(({ call }) => call)).toEqual(['GET client', 'POST onboarding/start', 'GET onboarding'])
  expect(user.JWT).toBe('a')
})

test.each(['ledra_user_id', 'quillon_client_id'])('a client (%s) without a PIN is signed out', async (id) => {
  const user = await restart({ JWT: 'a', userPin: '' })
  server.reset({ client: { data: { [id]: 7 } } })
  await expect(wHttp.post_auth('/api/v1/onboarding/start')).rejects.toSatisfy(isCancelled)
  expect(server.sent.map(({ call }) => call)).toEqual(['GET client'])
  expect([user.JWT, await secureStore.get('JWT')].filter(Boolean)).toEqual([])
})

test('of the stored client, only the record is used, so it cannot unlock the app', async () => {
  const client = { clientInfo: { firstname: 'Eva' }, isCoachVisible: true, authedViaPinOrBio: true, JWT: 'b' }
  await preferences.set('client', client)
  const { clientInfo, isCoachVisible, authedViaPinOrBio, JWT } = await restart({ JWT: 'a', userPin: '1111' })
  expect([clientInfo.firstname, isCoachVisible, authedViaPinOrBio, JWT]).toEqual(['Eva', true, false, 'a'])
})

test('accounts that an older version has stored are not used: they may be those of a host', async () => {
  const accounts = { accounts: [], summary: { formatted: {} } }
  await preferences.set('accountsDashboardCache', accounts)
  await restart({ JWT: 'a', userPin: '1111' })
  expect(await preferences.get('accountsDashboardCache')).toEqual(accounts)

  await preferences.remove('client')
  await restart({ JWT: 'a', userPin: '1111' })
  expect(await preferences.get('accountsDashboardCache')).toBe(null)
})

const choice = { name: 'PinCreation', query: { redirectAfterPinSet: 'PfmBudgets' } }
test.each([
  ['signed in and unlocked', { JWT: 'a', userPin: '1111', authedViaPinOrBio: true }, 'PfmBudgets', 'open'],
  ['locked', { JWT: 'a', userPin: '1111' }, 'PfmBudgets', 'the PIN'],
  ['locked, on a screen that is open to guests', { JWT: 'a', userPin: '1111' }, 'Notifications', 'the PIN'],
  ['locked, on a screen without client data', { JWT: 'a', userPin: '1111' }, 'Contact', 'open'],
  ['signed in, without a PIN', { JWT: 'a', userPin: '', authedViaPinOrBio: true }, 'PfmBudgets', choice],
  ['with a PIN, but without a session', { JWT: '', userPin: '1111' }, 'PfmBudgets', { name: 'Login' }],
  ['locked without a PIN', { JWT: 'a', userPin: '' }, 'PfmBudgets', { name: 'Login' }],
  ['a guest', { JWT: '', userPin: '' }, 'PfmBudgets', { name: 'Login' }],
  ['a guest on a screen that is open to them', { JWT: '', userPin: '' }, 'Notifications', 'open'],
])('the guard: %s', (_, session, screen, outcome) => {
  const user = useUserStore()
  user.$patch(session)
  expect(guard(screen)).toEqual(outcome)
  const isRemembered = typeof outcome === 'object' && outcome.name !== 'Login'
  expect(user.lastVisitedRoute).toEqual(
    isRemembered ? { name: screen, path: `/authed/${screen}`, params: {}, query: { a: '1' } } : null,
  )
})

test('a guest who starts the app sees the content screen, not the sign-in', () => {
  useUserStore().$patch({ JWT: '' })
  expect(guard('AccountsDashboard', '/')).toEqual({ name: 'Content' })
})

test.each([
  ['hu', 'hu'],
  ['de', 'en'], // the app doesn't have this language
])('the language "%s" from the server becomes "%s" in the app', async (webLocale, shown) => {
  await useUserStore().changeAppLocaleToWebLocale({ webLocale: webLocale as Language })
  expect(language()).toBe(shown)
})

test.each([
  ['sk', {}, true],
  ['hu', {}, false],
  ['en', { nationality_iso: null, country_iso: 'AT' }, true],
  ['en', { nationality_iso: 'DE', country_iso: 'AT' }, false],
  ['en', { nationality_iso: 'DE', correspondent_country_iso: 'CZ', country_iso: 'AT' }, true],
  ['en', { nationality_iso: 'DE', correspondent_country_iso: 'AT', country_iso: 'SK' }, false],
] as const)('the coach is shown in the language "%s" to the client %j: %s', async (language, personal, isVisible) => {
  const user = useUserStore()
  server.answers.personal = { data: personal }
  await Translations.setLocale(language)
  await user.changeCoachVisibility()
  expect(user.isCoachVisible).toBe(isVisible)
})
