import { shallowRef } from 'vue'
import { onSignOut } from '../../session/sign-out'

/** New answers that need a new plan. Both are confirmed together. */
export const sentAnswers = shallowRef<{
  accountNumber: string
  /** The highest share of stocks before the change, from 0 to 10. */
  ratioLimit?: number
}>()
onSignOut(() => (sentAnswers.value = undefined))
