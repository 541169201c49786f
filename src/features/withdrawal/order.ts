import { ref } from 'vue'
import { CURRENCY_OPTIONS, type CurrencyOption, noCurrency } from '../../core/formats'
import type { TextKey } from '../../core/texts'
import { onSignOut } from '../../session/sign-out'
import { required, requiredIf, rule, sameAs } from '../../ui/form/rules'
import { accountsWith, type InvestmentAccount, type InvestmentAccountDetail, offersOf } from '../accounts'
import type { OrderAnswers } from './questionnaire'
import type { WithdrawalRequest } from './records'

const euro: CurrencyOption = CURRENCY_OPTIONS[0]

/** The values of the form. */
export const emptyOrder = () => ({
  account_number: '',
  account_currency_code: euro,
  /** An IBAN, "new", or the number of an investment account. */
  target_account: '',
  target_account_currency_code: euro,
  currency_difference_consent: false,
  is_closing: false,
  is_ending: false,
  onetime_amount: undefined as number | undefined,
  /** The reason, which the client enters together with the codes. */
  reason: '',
})
export type Order = ReturnType<typeof emptyOrder>

let entered = emptyOrder()
/** The values that the client has entered. `useDraft` can't store them, because two screens share them. */
export const enteredOrder = () => entered
export const resetOrder = () => void (entered = emptyOrder())

/** The answers to the questions before the order. Not in the address, because a push could set them. */
export const orderAnswers = ref<OrderAnswers>()

interface SentOrder {
  request: WithdrawalRequest
  /** The symbol of the currency. */
  symbol: string
  source: InvestmentAccount
  /** Absent if the target is a bank account. */
  target?: InvestmentAccount
  /** A warning that the order may be registered, although no response has confirmed it. Each attempt has its own. */
  doubt?: { text: TextKey }
}
/** The order that waits for its codes, or the last confirmed one. The next order replaces it. */
export const sentOrder = ref<SentOrder>()

onSignOut(() => {
  resetOrder()
  orderAnswers.value = sentOrder.value = undefined
})

/** These accounts have their own currency. Their money can move only to another account of this kind. */
export const isSeparate = (account?: { type?: string | null } | null) =>
  Boolean(account) && !offersOf(account!.type).transfers

export const listOfAccounts = (accounts: InvestmentAccount[]) =>
  accountsWith('withdrawals', accounts).filter(({ amount }) => amount > 0)
export const listOfReceivingAccounts = (accounts: InvestmentAccount[], source?: InvestmentAccount) =>
  accounts.filter((account) => isSeparate(account) === isSeparate(source))

/** The Polish pension product has a yearly limit. */
export const isPlPepp = (account?: InvestmentAccount) => account?.type === 'pepp' && account.number.endsWith('04')

const presets = [
  ...CURRENCY_OPTIONS.filter(({ key }) => key !== 'HUF'), // forints are never the default
  { key: 'USD', value: 'USD ($)', symbol: '$' },
]
/** The default currency for a withdrawal: `noCurrency` if the client must choose, undefined if the currency is unknown. */
export function presetCurrency(
  account: Pick<InvestmentAccountDetail, 'type' | 'value_currency_code'> | null,
  clientCurrency?: string,
) {
  const own = presets.find(({ key }) => key === account?.value_currency_code)
  const isClear = isSeparate(account) || own?.key === 'PLN' || own?.key === clientCurrency
  return own && !isClear ? noCurrency : own
}

/** Withdrawing to a bank account in another currency has an exchange fee. The client must agree to it. */
export const needsCurrencyConsent = (order: Order, isToBank: boolean) =>
  Boolean(order.account_number) &&
  isToBank &&
  order.account_currency_code.key !== order.target_account_currency_code.key

const chosen = rule((currency) => (currency as CurrencyOption).key !== '', 'Povinná hodnota.')

export const orderRules = (order: Order, isToBank: boolean) => ({
  account_number: { required },
  account_currency_code: { required: chosen },
  currency_difference_consent: { sameAs: sameAs(needsCurrencyConsent(order, isToBank), 'Súhlas je povinná hodnota.') },
  target_account: { required },
  onetime_amount: requiredIf(!order.is_closing),
})

export function _createWithdrawalPayload(order: Order, answers: OrderAnswers): WithdrawalRequest {
  return {
    account_number: order.account_number,
    account_currency_code: order.account_currency_code.key,
    is_closing: order.is_closing,
    is_ending: order.is_closing && order.is_ending,
    onetime_amount: Number.isNaN(order.onetime_amount) ? '' : (order.onetime_amount ?? ''), // empty input: NaN
    reaction_to_market_developments: answers.marketDevelopment,
    reaching_investment_horizon_and_goals: answers.investmentGoalAchieved,
    ...(answers.isToBank
      ? {
          currency_difference_consent: order.currency_difference_consent,
          target_bank_account_iban: order.target_account,
          target_bank_account_currency_code: order.target_account_currency_code.key || null,
        }
      : { target_account_number: order.target_account }),
  }
}
