import { AppLauncher } from '@capacitor/app-launcher'
import { isPhone, platform } from '../../core/device'
import { logFailure } from '../../core/log'
import { settings } from '../../core/settings'
import { SUPPORTED_BANKING_APPS } from './banking-apps'

export async function hasBankingAppInstalled() {
  if (!isPhone()) return false
  for (const app of Object.values(SUPPORTED_BANKING_APPS)) {
    try {
      const { value } = await AppLauncher.canOpenUrl({ url: app[platform() === 'ios' ? 'ios' : 'android'] })
      if (value) return true
    } catch (failure) {
      logFailure(failure)
    }
  }
  return false
}

interface Payment {
  /** Without spaces. */
  iban: string
  /** With a decimal point. */
  ammount: string
  currency_code: string
  /** The variable symbol. */
  payment_identification: string
  payment_message: string
}

/** Creates a link that opens the payment in the client's banking app. Values must not be encoded. */
export function buildPayMeLink(payment: Payment) {
  const parameters = {
    IBAN: payment.iban,
    AM: payment.ammount,
    CC: payment.currency_code,
    PI: `/VS${payment.payment_identification}/SS/KS`,
    MSG: payment.payment_message,
  }
  const query = Object.entries(parameters).map(([name, value]) => `&${name}=${encodeURIComponent(value)}`)
  return `${settings.payMeBaseUrl}?V=1${query.join('')}`
}
