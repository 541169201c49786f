import type { ScreenName } from '../../core/screen'
import type { OnboardingInfo } from './records'

type Applies = (onboarding: Partial<OnboardingInfo>, isRegistered: boolean) => boolean
const everybody: Applies = () => true
const newcomers: Applies = (_, isRegistered) => !isRegistered
const pepp: Applies = ({ investment_reason }) => investment_reason === 'pepp'
const polishPepp: Applies = (onboarding, isRegistered) =>
  pepp(onboarding, isRegistered) && onboarding.analytic_questionnaire?.country_of_residence_iso === 'PL'

type Segment = Partial<Record<ScreenName, Applies>>
/** The way to a new account. Each row is a segment of the progress line and names its screens, with whom they are for. */
const segments: Segment[] = [
  { AnalysisQuestionnaire: everybody },
  { InvestmentPlan: everybody },
  { Registration: newcomers },
  { VerifyUser: newcomers, PersonalData: newcomers },
  { PEPPBeneficiaries: polishPepp, Validation: everybody },
  { PeppKid: pepp },
  { Contract: everybody },
  { Payment: everybody },
]

/** `isRegistered`: a known client opens a further account. */
export function wayOf(onboarding: Partial<OnboardingInfo> | null, isRegistered: boolean) {
  const screensOf = (segment: Segment) =>
    (Object.keys(segment) as ScreenName[]).filter((screen) => segment[screen]!(onboarding ?? {}, isRegistered))
  const way = segments.map(screensOf).filter((screens) => screens.length)
  const screens = way.flat()
  const backwards = screens.filter((screen) => !isRegistered || screen !== 'PEPPBeneficiaries') // passed over on the way back
  return {
    steps: way.length,
    /** Counted from 1. */
    stepOf: (screen: ScreenName) => way.findIndex((names) => names.includes(screen)) + 1,
    after: (screen: ScreenName) => screens[screens.indexOf(screen) + 1],
    /** Nothing before the first screen, and for one that is not on this way. */
    before: (screen: ScreenName) => backwards[backwards.indexOf(screen) - 1],
  }
}
