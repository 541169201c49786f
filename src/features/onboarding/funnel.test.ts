import { beforeEach, expect, test, vi } from 'vitest'
import { resetTrackedSteps, trackOnboardingFunnelStep } from './funnel'

const logEvent = vi.hoisted(() => vi.fn().mockResolvedValue(undefined))
vi.mock('@capacitor/core', async (original) => ({
  ...(await original<object>()),
  registerPlugin: () => ({ logEvent }),
}))
vi.mock('../../core/device', () => ({ isPhone: () => true }))

beforeEach(resetTrackedSteps)

/** The events for each opened screen. */
const sent = (screens: string[]) =>
  screens.map((screen) => {
    logEvent.mockClear()
    trackOnboardingFunnelStep(true, screen)
    return logEvent.mock.calls.map(([{ name }]) => name.replace('step_', '')).join()
  })

test.each([
  [
    'the whole way, twice',
    [
      'InvestmentPlan',
      'Registration',
      'VerifyUser',
      'PersonalData',
      'Validation',
      'Contract',
      'Payment',
      'InvestmentPlan',
    ],
    ['analyse', 'plan', 'registration', '', 'profile,inherit', 'verification,peppkid', 'contract,payment', 'analyse'],
  ],
  ['resumed in the middle', ['Validation', 'Contract'], ['', 'verification,peppkid']],
  ['back and forth', ['InvestmentPlan', 'Registration', 'InvestmentPlan', 'Registration'], ['analyse', 'plan', '', '']],
])('%s', (_, screens, events) => {
  expect(sent(screens)).toEqual(events)
})

test('the event contains if the client was already registered', () => {
  trackOnboardingFunnelStep(false, 'InvestmentPlan')
  expect(logEvent).toHaveBeenLastCalledWith({
    name: 'step_analyse',
    params: { registered: true, env: 'production' },
  })
})
