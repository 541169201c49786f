import { ref } from 'vue'
import { CURRENCY_OPTIONS, type CurrencyOption, noCurrency } from '../../core/formats'
import type { TextKey } from '../../core/texts'
import { onSignOut } from '../../session/sign-out'
import { required, requiredIf, rule, sameAs } from '../../ui/form/rules'
import type { InvestmentAccount, InvestmentAccountDetail } from '../accounts'
import type { WithdrawalRequest } from './records'

const euro: CurrencyOption = CURRENCY_OPTIONS[0]

/** What the client fills in. */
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
  /** Why, told beside the codes. */
  reason: '',
})
export type Order = ReturnType<typeof emptyOrder>

let begun = emptyOrder()
/** The typed order, until the next one begins. The form and the confirmation share it, so it is no `useDraft`. */
export const begunOrder = () => begun
export const beginAnew = () => void (begun = emptyOrder())

interface SentOrder {
  request: WithdrawalRequest
  /** Of the currency. */
  symbol: string
  source: InvestmentAccount
  /** Missing if the money goes to a bank. */
  target?: InvestmentAccount
  /** Why it may be registered although no response has said so. */
  doubt?: TextKey
}
/** The order that waits for its codes, or was confirmed last. The next one replaces it. */
export const sentOrder = ref<SentOrder>()

onSignOut(() => {
  beginAnew()
  sentOrder.value = undefined
})

/** They are kept in a currency of their own, and their money moves among themselves only. */
export const isSeparate = (account?: { type: string } | null) =>
  ['zloty_portfolio', 'zloty_bond_portfolio', 'quillon'].includes(account?.type ?? '')

export const listOfAccounts = (accounts: InvestmentAccount[]) =>
  accounts.filter(({ type, amount }) => type !== 'insurance' && type !== 'pepp' && amount > 0)
export const listOfReceivingAccounts = (accounts: InvestmentAccount[], source?: InvestmentAccount) =>
  accounts.filter((account) => isSeparate(account) === isSeparate(source))

/** The Polish pension product has a yearly limit. */
export const isPlPepp = (account?: InvestmentAccount) => account?.type === 'pepp' && account.number.endsWith('04')

const presets = [
  ...CURRENCY_OPTIONS.filter(({ key }) => key !== 'HUF'), // forints have to be chosen by hand
  { key: 'USD', value: 'USD ($)', symbol: '$' },
]
/** The currency that an order from this account begins with; none when the account's own isn't known here. */
export function presetCurrency(
  account: Pick<InvestmentAccountDetail, 'type' | 'value_currency_code'> | null,
  clientCurrency?: string,
) {
  const own = presets.find(({ key }) => key === account?.value_currency_code)
  const isClear = isSeparate(account) || own?.key === 'PLN' || own?.key === clientCurrency
  return own && !isClear ? noCurrency : own
}

/** A bank account in another currency costs an exchange: the client has to agree. */
export const needsCurrencyConsent = (order: Order, isToBank: boolean) =>
  Boolean(order.account_number) &&
  isToBank &&
  order.account_currency_code.key !== order.target_account_currency_code.key

const chosen = rule((currency) => (currency as CurrencyOption).key !== '', 'Povinná hodnota.')

export const orderRules = (order: Order, isToBank: boolean) => ({
  account_number: { required },
  account_currency_code: { required: chosen },
  currency_difference_consent: { sameAs: sameAs(needsCurrencyConsent(order, isToBank)) },
  target_account: { required },
  onetime_amount: requiredIf(!order.is_closing),
})

export function _createWithdrawalPayload(
  order: Order,
  answers: { marketDevelopment: string; investmentGoalAchieved: string },
  isToBank: boolean,
): WithdrawalRequest {
  return {
    account_number: order.account_number,
    account_currency_code: order.account_currency_code.key,
    is_closing: order.is_closing,
    is_ending: order.is_closing && order.is_ending,
    onetime_amount: Number.isNaN(order.onetime_amount) ? '' : (order.onetime_amount ?? ''), // an emptied box gives NaN
    reaction_to_market_developments: answers.marketDevelopment,
    reaching_investment_horizon_and_goals: answers.investmentGoalAchieved,
    ...(isToBank
      ? {
          currency_difference_consent: order.currency_difference_consent,
          target_bank_account_iban: order.target_account,
          target_bank_account_currency_code: order.target_account_currency_code.key || null,
        }
      : { target_account_number: order.target_account }),
  }
}
