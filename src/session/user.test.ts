// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { preferences, secureStore } from '../core/device'
import { stubBackEnd } from '../core/http.stub'
import { queryClient } from '../core/query'
import { refreshExpired } from '../core/refresh'
import type { Place } from '../core/screen'
import { type Language, Translations } from '../core/translations'
import { onTakeover } from './hooks'
import { isLocked, wayIn } from './lock'
import { onSignOut } from './sign-out'
import { useUserStore } from './user'

const backEnd = stubBackEnd()
const fnRefreshToken = vi.fn(async () => 'Bearer new')
refreshExpired.init({ keyToken: 'Authorization', fnRefreshToken, currentToken: () => useUserStore().JWT })

const reply = (token: string, client: object) => ({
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
  isLocked(route(to)) ? (wayIn(route(to), route('', from)) ?? 'the PIN') : 'open'

beforeEach(async () => {
  setActivePinia(createPinia())
  queryClient.clear()
  localStorage.clear()
  await Translations.setLocale('sk')
  backEnd.reset({ client: { data: { firstname: 'Anna', locale: 'sk' } } })
  await secureStore.set('JWT', 'a')
  await secureStore.set('userPin', '1111')
  await useUserStore().init()
  await useUserStore().fetchClientInfo()
})

test("another client's password on a locked phone ends the session that was there, and opens nothing yet", async () => {
  const user = useUserStore()
  const [forgotten, takenOver] = [vi.fn(), vi.fn()]
  onSignOut(forgotten)
  onTakeover(takenOver)
  await preferences.set('cache_account_1', {})
  await preferences.set('locale', 'sk')
  user.saveLastVisitedRoute(route('AccountDetail'))
  backEnd.answers.login = reply('b', { ledra_user_id: 7 })

  expect(await user.login(credentials, neverOnboard)).toMatchObject({ logged: true, onboardingInProgress: false })
  expect(user.$state).toMatchObject({ JWT: '', userPin: '', clientInfo: {}, lastVisitedRoute: null })
  expect([forgotten.mock.calls.length, takenOver.mock.calls.length]).toEqual([1, 1])
  expect([await secureStore.get('JWT'), await secureStore.get('userPin')].filter(Boolean)).toEqual([])
  expect(await preferences.get('cache_account_1')).toBe(null)
  expect(await preferences.get('locale')).toBe('sk')
  expect(guard('AccountsDashboard')).toEqual({ name: 'Login' })

  expect(await user.verifySMSCode('1234')).toBe(true)
  expect(await secureStore.get('JWT')).toBe('b')
  expect(guard('AccountsDashboard')).toMatchObject({ name: 'PinCreation' })
  expect(backEnd.sent.slice(-2)).toMatchObject([
    { call: 'POST 2fa/send', token: 'b' },
    { call: 'POST 2fa/verify', token: 'b' },
  ])
})

test('a wrong code starts no refresh and may be tried again', async () => {
  const user = useUserStore()
  backEnd.answers.login = reply('b', { quillon_client_id: 7 })
  await user.login(credentials, neverOnboard)
  Object.assign(backEnd.answers, { verify: 401, client: 401 })
  expect(await user.verifySMSCode('0000')).toBe(false)
  expect(fnRefreshToken).not.toHaveBeenCalled()
  backEnd.answers.verify = '' // an answer without a body is a yes too
  expect([await user.verifySMSCode('1234'), user.JWT]).toEqual([true, 'b'])
})

test('an accepted code whose answer got lost is found out, at the next try at the latest', async () => {
  const user = useUserStore()
  backEnd.answers.login = reply('b', { quillon_client_id: 7 })
  await user.login(credentials, neverOnboard)
  const silence = new Error('Network Error')
  Object.assign(backEnd.answers, { verify: silence, client: silence })
  await expect(user.verifySMSCode('1234')).rejects.toThrow('Network Error')
  Object.assign(backEnd.answers, { verify: 422, client: {} }) // the code is used up by now
  expect([await user.verifySMSCode('1234'), user.JWT]).toEqual([true, 'b'])
})

test('a client without an account is in at once, and out again when the onboarding cannot go on', async () => {
  const user = useUserStore()
  backEnd.answers.login = reply('b', { onboarding_primary_pending_hash: 'ob-1' })
  const unlocked: unknown[] = []
  const goOn = async (hash: string | null) => void unlocked.push(hash, user.JWT, user.authedViaPinOrBio)
  expect(await user.login(credentials, goOn)).toMatchObject({ logged: true, onboardingInProgress: true })
  expect(unlocked).toEqual(['ob-1', 'b', true])

  expect(await user.login(credentials, neverOnboard)).toEqual({ logged: false, wrongPassword: false })
  expect([user.JWT, user.authedViaPinOrBio]).toEqual(['', false])
})

test('a reply that comes after the sign-out is dropped', async () => {
  const user = useUserStore()
  let answer: (reply: unknown) => void
  backEnd.answers.client = new Promise((resolve) => (answer = resolve))
  const load = user.fetchClientInfo()
  await user.logout()
  answer!({ data: { firstname: 'Anna' } })
  await load
  expect(user.clientInfo).toEqual({})
})

test('an answer without a client leaves the known one', async () => {
  backEnd.answers.client = {}
  await useUserStore().fetchClientInfo()
  expect(useUserStore().clientInfo.firstname).toBe('Anna')
})

const choice = { name: 'PinCreation', query: { redirectAfterPinSet: 'PfmBudgets' } }
test.each([
  ['signed in and unlocked', { JWT: 'a', userPin: '1111', authedViaPinOrBio: true }, 'PfmBudgets', 'open'],
  ['locked', { JWT: 'a', userPin: '1111' }, 'PfmBudgets', 'the PIN'],
  ['locked, on a screen that is open to guests', { JWT: 'a', userPin: '1111' }, 'Notifications', 'the PIN'],
  ['locked, on a screen that holds nothing of a client', { JWT: 'a', userPin: '1111' }, 'Contact', 'open'],
  ['signed in, without a PIN', { JWT: 'a', userPin: '', authedViaPinOrBio: true }, 'PfmBudgets', choice],
  ['the key store has lost the session, not the PIN', { JWT: '', userPin: '1111' }, 'PfmBudgets', { name: 'Login' }],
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

test('the first screen of the app is no sign-in', () => {
  useUserStore().$patch({ JWT: '' })
  expect(guard('AccountsDashboard', '/')).toEqual({ name: 'Content' })
})

test.each([
  ['hu', 'hu'],
  ['de', 'en'], // the app doesn't speak it
])("a client's language from the service: %s is read as %s", async (webLocale, spoken) => {
  await useUserStore().changeAppLocaleToWebLocale({ webLocale: webLocale as Language })
  expect(Translations.getLocale()).toBe(spoken)
})

test.each([
  ['sk', {}, true],
  ['hu', {}, false],
  ['en', { nationality_iso: null, country_iso: 'AT' }, true],
  ['en', { nationality_iso: 'DE', country_iso: 'AT' }, false],
  ['en', { nationality_iso: 'DE', correspondent_country_iso: 'CZ', country_iso: 'AT' }, true],
  ['en', { nationality_iso: 'DE', correspondent_country_iso: 'AT', country_iso: 'SK' }, false],
] as const)('the coach in %s for %j: %s', async (language, personal, isVisible) => {
  const user = useUserStore()
  backEnd.answers.personal = { data: personal }
  await Translations.setLocale(language)
  await user.changeCoachVisibility()
  expect(user.isCoachVisible).toBe(isVisible)
})
