export type * from './records'
export { continueOnboarding, fetchOnboardingInProgress, generateRedirectPath } from './resume'
export { useOnboardingStore } from './store'
