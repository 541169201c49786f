import type { Router } from 'vue-router'
import { type ChangeRequest, confirmChange, type SentChange } from '../change-requests'

/** The server describes a change that waits for approval. Without one, the description is empty. */
export const isChangeWaiting = (change?: object | null) => Object.keys(change ?? {}).length > 0

/** Opens the screen that confirms a change of an account with codes. */
export const confirmAccountChange = (
  router: Router,
  request: ChangeRequest,
  change: Pick<SentChange, 'form' | 'registered' | 'consent' | 'isWaiting'>,
) => confirmChange(router, { screen: 'InvestmentChangeVerify', request, theme: 'green', ...change })
