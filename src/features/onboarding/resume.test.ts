// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { preferences } from '../../core/device'
import { stubServer } from '../../core/http.stub'
import { queryClient } from '../../core/query'
import { useUserStore } from '../../session/user'
import type { OnboardingInfo } from './records'
import { continueOnboarding, generateRedirectPath } from './resume'
import { useOnboardingStore } from './store'

const server = stubServer()
const screens = ['OnboardingQuestionnaire', 'InvestmentPlan', 'choose-product']
const component = {}
const newRouter = () =>
  createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/guest/login', component },
      ...screens.map((name) => ({ path: `/onboarding/${name}`, name, component })),
    ],
  })

beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  queryClient.clear()
  useUserStore().JWT = 'a'
})

const open = { id_hash: 'ob-1', investment_reason: 'pepp', step_finished: 'plan' } as const
test.each<[string, OnboardingInfo | null, string | null, string]>([
  ['a first onboarding', { ...open, primary: true }, 'ob-1', '/onboarding/InvestmentPlan?product=pepp'],
  ['another account', open, null, '/onboarding/InvestmentPlan?product=pepp&registeredUser=true'],
  ['no product yet', { id_hash: 'ob-1' }, 'ob-1', '/onboarding/OnboardingQuestionnaire'],
  ['only its id', null, 'ob-1', '/onboarding/OnboardingQuestionnaire'],
  ['no onboarding', null, null, '/onboarding/OnboardingQuestionnaire'],
])('after a sign-in with %s', async (_, data, pendingHash, screen) => {
  server.reset({ pending: { data } })
  const router = newRouter()
  await router.push('/guest/login')
  await continueOnboarding(pendingHash, router)
  expect(router.currentRoute.value.fullPath).toBe(screen)
  expect(useOnboardingStore().onboardingInfo).toEqual(data ?? (pendingHash && { id_hash: pendingHash }))
  expect(await preferences.get('OnboardingInProgress')).toEqual(pendingHash && { id_hash: 'ob-1' })
})

test('if the onboarding fails to load after a sign-in, the one of the visitor is not used instead', async () => {
  useOnboardingStore().updateOnboardingInfo({ ...open, id_hash: 'of-the-visitor' })
  server.reset({ pending: 500 })
  const router = newRouter()
  await continueOnboarding('ob-1', router)
  expect(router.currentRoute.value.name).toBe('OnboardingQuestionnaire')
  expect(useOnboardingStore().onboardingInfo).toEqual({ id_hash: 'ob-1' })
})

test('an annuity cannot be finished in the app', async () => {
  server.reset({ pending: { data: { ...open, analytic_questionnaire: { investment_reason: 'annuity' } } } })
  await expect(continueOnboarding(null, newRouter())).rejects.toThrow()
})

test.each([
  ['analyse', 'AnalysisQuestionnaire'],
  ['registration', 'VerifyUser'],
  ['profile', 'PersonalData'],
  ['verification', 'Validation'],
  ['payment', 'OnboardingQuestionnaire'],
  [undefined, 'OnboardingQuestionnaire'],
])('an onboarding interrupted after the step "%s" continues on %s', (step, screen) => {
  expect(generateRedirectPath(step)).toBe(screen)
})
