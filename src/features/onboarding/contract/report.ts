import { dayjs } from '../../../core/dates'
import { logFailure } from '../../../core/log'
import { ExponeaTracking } from '../../../core/tracking'
import { saveTopics, useNotificationsStore } from '../../notifications'
import { trackFirebaseEvent } from '../funnel'
import type { OnboardingInfo } from '../records'

/** Reports the new account to analytics. */
export function trackNewAccount(signed: OnboardingInfo, isFirst: boolean) {
  const { client, currency, analytic_questionnaire: answers = {} } = signed
  const account = String(currency?.variable_symbol)
  const ledra_user_id = client?.ledra_user_id
  const origin = { source: 'app', env: 'production' }
  if (isFirst) trackFirebaseEvent({ name: 'contract', params: { accounts: account, ledra_user_id, ...origin } })
  trackFirebaseEvent({
    name: 'newaccount',
    params: {
      signed_at_timestamp: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      ledra_user_id,
      ledra_portfolio_id: account,
      horizon: signed.years_planned,
      one_time_deposit: signed.onetime_amount,
      monthly_deposit: signed.monthly_amount,
      currency: currency?.currency_code,
      goal: signed.investment_reason,
      strategy_ratio: signed.strategy_ratio,
      strategy_ratio_limit: answers.strategy_ratio_limit,
      investment_ratio: answers.investment_ratio,
      investment_time: answers.investment_time,
      expected_annual_yield: answers.expected_annual_yield,
      unexpected_decline_reaction: answers.unexpected_decline_reaction,
      average_net_income: answers.average_net_income,
      saving_amount_target: answers.saving_amount_target,
      ...origin,
    },
  })
}

/** Reports the client and the consents to the engagement platform. Existing clients already have their consents. */
export async function reportConsents({ client }: OnboardingInfo, isFirst: boolean, wantsNewsletter: boolean) {
  try {
    const { ledra_user_id, email, full_phone } = client!
    const contact = { email, email_id: email, phone_id: full_phone }
    await ExponeaTracking.identifyCustomer({ registered: String(ledra_user_id) }, contact)
    const consent = { action: 'accept', valid_until: 'unlimited', category: 'newsletter' }
    if (wantsNewsletter) await ExponeaTracking.track('consent', consent)
    if (isFirst)
      await saveTopics('exponea', await useNotificationsStore().subscribeAllAvailibleExponeaNotificationSetting())
  } catch (failure) {
    logFailure(failure)
  }
}
