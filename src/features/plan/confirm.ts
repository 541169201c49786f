import type { Router } from 'vue-router'
import { type ChangeRequest, confirmChange, type SentChange } from '../change-requests'
import type { InvestmentProfile } from '../questionnaire'
import { planApi } from './api'

/** True if a confirmed change of the questionnaire or the plan waits for approval. */
export const isChangeWaiting = ({ pendingChangeRequest }: InvestmentProfile) =>
  Object.keys(pendingChangeRequest ?? {}).length > 0

/** Opens the screen that confirms a change of this account with codes. */
export const confirmAccountChange = (
  router: Router,
  number: string,
  request: ChangeRequest,
  texts: Pick<SentChange, 'registered' | 'consent'>,
) =>
  confirmChange(router, {
    screen: 'InvestmentChangeVerify',
    request,
    theme: 'green',
    isWaiting: async () => isChangeWaiting(await planApi.getInvestmentProfile(number)),
    ...texts,
  })
