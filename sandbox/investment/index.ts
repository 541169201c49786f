import type { Routes } from '../routes.ts'
import { accounts } from './accounts.ts'
import { beneficiaries } from './beneficiaries.ts'
import { callRequests } from './call-requests.ts'
import { changes } from './changes.ts'
import { client } from './client.ts'
import { content } from './content.ts'
import { deposits } from './deposits.ts'
import { discounts } from './discounts.ts'
import { documents } from './documents.ts'
import { insurance } from './insurance.ts'
import { insuranceChanges } from './insurance-changes.ts'
import { insurancePurchase } from './insurance-purchase.ts'
import { notifications } from './notifications.ts'
import { onboarding } from './onboarding/index.ts'
import { plans } from './plans.ts'
import { premiums } from './premiums.ts'
import { session } from './session.ts'
import { sharing } from './sharing.ts'
import { withdrawals } from './withdrawals.ts'

/** The investment server. */
export const investment: Routes = {
  ...session,
  ...client,
  ...changes,
  ...beneficiaries,
  ...notifications,
  ...content,
  ...accounts,
  ...plans,
  ...discounts,
  ...documents,
  ...deposits,
  ...withdrawals,
  ...sharing,
  ...insurance,
  ...insuranceChanges,
  ...insurancePurchase,
  ...premiums,
  ...onboarding,
  ...callRequests,
}
