import type { Routes } from '../../routes.ts'
import { analyse } from './analyse.ts'
import { contract } from './contract.ts'
import { identity } from './identity.ts'
import { payment } from './payment.ts'
import { pension } from './pension.ts'
import { plan } from './plan.ts'
import { profile } from './profile.ts'
import { registration } from './registration.ts'
import { start } from './start.ts'
import { verification } from './verification.ts'

/** Opening an account. Each step has its own file. */
export const onboarding: Routes = {
  ...start,
  ...analyse,
  ...plan,
  ...registration,
  ...identity,
  ...profile,
  ...verification,
  ...pension,
  ...contract,
  ...payment,
}
