// What a plan may be worth in the future. The screens are in `onboarding/plan` and `plan`.
export type { PredictionCoefficients, ProjectionPoint } from './growth'
export type { InvestmentData } from './strategies'
export { default as PlanAmounts } from './PlanAmounts.vue'
export { default as PlanProjection } from './PlanProjection.vue'
