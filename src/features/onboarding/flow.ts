import type { ScreenName } from '../../core/screen'
import type { OnboardingInfo, OnboardingStep } from './records'

type Applies = (onboarding: Partial<OnboardingInfo>, isRegistered: boolean) => boolean
const everybody: Applies = () => true
const newClients: Applies = (_, isRegistered) => !isRegistered
const pepp: Applies = ({ investment_reason }) => investment_reason === 'pepp'
const polishPepp: Applies = (onboarding, isRegistered) =>
  pepp(onboarding, isRegistered) && onboarding.analytic_questionnaire?.country_of_residence_iso === 'PL'

interface Step {
  screen: ScreenName
  isFor: Applies
  /** An interrupted onboarding continues on this screen if this was its last finished step. */
  resumesAfter: OnboardingStep | null
  /** Analytics events that are sent when this screen opens. */
  events: string[]
}
/**
 * The screens on the way to a new account, in their order. Each group is one segment of the progress line. `StepScreen` draws
 * the header of such a screen, and `useStep` sends its answers and opens the next one.
 */
const segments: Step[][] = [
  [{ screen: 'AnalysisQuestionnaire', isFor: everybody, resumesAfter: 'analyse', events: [] }],
  [{ screen: 'InvestmentPlan', isFor: everybody, resumesAfter: 'plan', events: ['step_analyse'] }],
  [{ screen: 'Registration', isFor: newClients, resumesAfter: null, events: ['step_plan'] }],
  [
    { screen: 'VerifyUser', isFor: newClients, resumesAfter: 'registration', events: ['step_registration'] },
    { screen: 'PersonalData', isFor: newClients, resumesAfter: 'profile', events: [] },
  ],
  [
    { screen: 'PEPPBeneficiaries', isFor: polishPepp, resumesAfter: null, events: ['step_profile'] },
    { screen: 'Validation', isFor: everybody, resumesAfter: 'verification', events: ['step_inherit'] },
  ],
  [{ screen: 'PeppKid', isFor: pepp, resumesAfter: 'pepp-kid', events: ['step_verification'] }],
  [{ screen: 'Contract', isFor: everybody, resumesAfter: 'contract', events: ['step_peppkid'] }],
  [{ screen: 'Payment', isFor: everybody, resumesAfter: null, events: ['step_contract', 'step_payment'] }],
]
export const onboardingSteps = segments.flat()

export const isSigned = ({ step_finished }: Partial<OnboardingInfo>) =>
  step_finished === 'contract' || step_finished === 'payment'
/** True if the client has finished the step before the contract, or has already signed. */
export const canSign = (onboarding: Partial<OnboardingInfo>) =>
  onboarding.step_finished === (pepp(onboarding, false) ? 'pepp-kid' : 'verification') || isSigned(onboarding)

/** `isRegistered`: an existing client opens another account. */
export function flowOf(onboarding: Partial<OnboardingInfo> | null, isRegistered: boolean) {
  const screensOf = (segment: Step[]) =>
    segment.filter(({ isFor }) => isFor(onboarding ?? {}, isRegistered)).map(({ screen }) => screen)
  const way = segments.map(screensOf).filter((screens) => screens.length)
  const screens = way.flat()
  const backwards = screens.filter((screen) => !isRegistered || screen !== 'PEPPBeneficiaries') // not on the way back
  return {
    steps: way.length,
    /** The first step is 1. */
    stepOf: (screen: ScreenName) => way.findIndex((names) => names.includes(screen)) + 1,
    after: (screen: ScreenName) => screens[screens.indexOf(screen) + 1],
    /** Undefined for the first screen, and for screens that are not part of this onboarding. */
    before: (screen: ScreenName) => backwards[backwards.indexOf(screen) - 1],
  }
}
