// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { createApp, shallowRef } from 'vue'
import { type RouteLocationNormalized, routerKey } from 'vue-router'
import { stubServer } from '../../core/http.stub'
import { queryClient } from '../../core/query'
import { useUserStore } from '../../session/user'
import { InsuranceOverviewGuard } from './guards'
import { useInsuranceStore } from './store'

const server = stubServer()
const insurance = (signed_at: string | null) => ({ data: { amount: 50000, package_key: 'm', signed_at } })
const guard = InsuranceOverviewGuard as (to: RouteLocationNormalized, from: RouteLocationNormalized) => unknown
const route = { meta: {} } as RouteLocationNormalized
const app = createApp({}).provide(routerKey, { currentRoute: shallowRef(route) } as never)

beforeEach(() => {
  setActivePinia(createPinia())
  queryClient.clear()
})

test.each([
  ['a signed insurance', insurance('2024-09-04'), true],
  ['one that was never signed', insurance(null), { name: 'InsuranceOnboarding' }],
  ['no insurance', { data: 'Insurance not found' }, { name: 'InsuranceOnboarding' }],
  ['no insurance, in another format', { data: null }, { name: 'InsuranceOnboarding' }],
  ['no response', new Error('offline'), { name: 'AccountsDashboard' }],
])('opening the overview with %s', async (_, answer, outcome) => {
  server.reset({ insurance: answer })
  expect(await app.runWithContext(() => guard(route, route))).toEqual(outcome)
})

test('the insurance changes with the viewed host, and an older response is ignored', async () => {
  const answers: ((reply: unknown) => void)[] = []
  server.reset({ insurance: () => new Promise((answer) => answers.push(answer)) })
  const store = useInsuranceStore()
  void store.retrieveInsuranceInfo()
  const host = { id: 501, host: { id: 7, firstname: 'Zuzana', surname: '', email: '' }, deposit_consent: false }
  useUserStore().impersonateUserInStore({ user: host, data: { accounts: [] }, index: 0 })
  await expect.poll(() => answers.length).toBe(2)
  answers[1]!(insurance('2024-09-04'))
  answers[0]!(insurance(null))
  await expect.poll(() => store.isSigned).toBe(true)
})
