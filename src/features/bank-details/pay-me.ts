import { AppLauncher } from '@capacitor/app-launcher'
import { isPhone, platform } from '../../core/device'
import { logFailure } from '../../core/log'
import { openOutside } from '../../core/open-address'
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
  const values = {
    IBAN: payment.iban,
    AM: payment.ammount,
    CC: payment.currency_code,
    PI: `/VS${payment.payment_identification}/SS/KS`,
    MSG: payment.payment_message,
  }
  const params = Object.entries(values).map(([name, value]) => `&${name}=${encodeURIComponent(value)}`)
  return `${settings.payMeBaseUrl}?V=1${params.join('')}`
}

/** Opens a payment in the client's banking app. The message of the payment contains `name`. */
export const payInBankingApp = (payment: {
  iban: string
  amount: number | string
  currency_code: string
  variable_symbol: string
  name: string
}) =>
  openOutside(
    buildPayMeLink({
      iban: payment.iban.replace(/\s/g, ''),
      ammount: String(payment.amount),
      currency_code: payment.currency_code,
      payment_identification: payment.variable_symbol,
      payment_message: `Kelvo - ${payment.name}`,
    }),
  )
