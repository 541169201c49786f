import { dayOf, localDay } from '../../../core/dates'
import { pageStorage } from '../../../core/device'
import { settings } from '../../../core/settings'
import { useUserStore } from '../../../session/user'
import { consentsApi } from './api'

export const keepDecision = (reason: 'approve' | 'reject' | 'later') =>
  pageStorage.set('financialHealthConsent', { reason, ...(reason === 'later' && { date: dayOf() }) })

/** The answer "later" is valid for 30 days. */
function isDecided() {
  const { reason, date } = pageStorage.get('financialHealthConsent') ?? {}
  if (reason === 'approve' || reason === 'reject') return true
  return Boolean(date) && Math.abs(localDay().diff(localDay(date), 'day')) < 30
}

/** Clients with another firm's agent are not asked. */
export async function mayAskForAdvice() {
  const { email, agent_l3 } = useUserStore().clientInfo
  const isOurs = !agent_l3 || agent_l3.email?.includes(settings.firmEmailDomain)
  return !isDecided() && Boolean(email && isOurs) && !(await consentsApi.fetchConsents()).advice_consent
}
