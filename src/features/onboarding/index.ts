// Opens an account, for new and existing clients. `flow.ts` has the order of the screens.
export type * from './records'
export { isSigned } from './flow'
export { default as ProductSheet } from './ProductSheet.vue'
export { useOnboardingInProgress } from './queries'
export { continueOnboarding, fetchOnboardingInProgress, resumeStored } from './resume'
export { useStep } from './step'
export { default as StepScreen } from './StepScreen.vue'
export { useOnboardingStore } from './store'
