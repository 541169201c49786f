import type {
  ClientBankAccount,
  WithdrawalRequest,
  WithdrawalRequestAnswer,
} from '../../src/features/withdrawal/records.ts'
import { dayOf, dotted } from '../days.ts'
import { pdf } from '../files/pdf.ts'
import { convert, round, type Currency } from '../money.ts'
import { fullName, type HeldAccount, type Person } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now, send, sendCode, useCodes } from '../world.ts'
import { cashOf, holdings, valueCurrency, valueOf } from './portfolio.ts'

const accountOf = ({ accounts }: Person, wanted: string) =>
  accounts.find(({ number }) => number === wanted) ?? refuse(404, 'Účet sa nenašiel.')

/** Sells funds until there is enough cash. The value of the account stays exactly the same. */
function raiseCash(account: HeldAccount, amount: number, today: string) {
  for (const { id, fund, pieces } of holdings(account)) {
    const missing = round(amount - cashOf(account))
    if (missing <= 0) return
    const sold = Math.min(pieces, Math.ceil((missing / fund.price) * 1000) / 1000)
    const before = valueOf(account)
    account.movements.push([today, 'SELL', 0, id, -sold])
    account.movements.at(-1)![2] = round(before - valueOf(account))
  }
}

function carryOut({ world, person }: SignedCall) {
  const { account, amount, target } = person.withdrawal!
  const source = accountOf(person, account)
  const today = dayOf(now(world))
  raiseCash(source, amount, today)
  source.movements.push([today, 'WDR', -amount])
  if (!target) return
  const receiving = accountOf(person, target)
  receiving.movements.push([today, 'DEP', convert(amount, valueCurrency(source), valueCurrency(receiving))])
}

const paperOrder = ({ world, person }: SignedCall) =>
  pdf(['Pokyn na výber finančných prostriedkov', fullName(person), dotted(dayOf(now(world)))]).toString('base64')

/** The client confirms a withdrawal with two codes. Some withdrawals need a notary instead. */
export const withdrawals: Routes = {
  'A GET /api/v1/auth/client/bank-accounts': ({ person }): ClientBankAccount[] =>
    person.bank_accounts.map(([name, bank, iban]) => ({ name, bank: bank ? { name: bank } : null, iban })),
  'A POST /api/v1/auth/withdrawal': {
    inOrder:
      'account_number account_currency_code is_closing is_ending onetime_amount reaction_to_market_developments ' +
      'reaching_investment_horizon_and_goals currency_difference_consent target_bank_account_iban ' +
      'target_bank_account_currency_code target_account_number',
    answer({ world, person, body }): WithdrawalRequestAnswer {
      const order = body as WithdrawalRequest
      const source = accountOf(person, order.account_number)
      const value = valueOf(source)
      const currency = valueCurrency(source)
      const asked = convert(
        Number(order.onetime_amount),
        (order.account_currency_code as Currency) ?? currency,
        currency,
      )
      const amount = order.is_closing ? value : asked
      if (!(amount > 0)) refuse(422, { onetime_amount: ['Zadajte sumu.'] })
      if (amount > value) refuse(422, { onetime_amount: ['Na účte nie je dostatok prostriedkov.'] })
      const reply = {
        hasNotarialVerificationRequiredByBankAccount: order.target_bank_account_iban === 'new',
        hasNotarialVerificationRequiredByClientUnderage: Boolean(source.underage),
      }
      delete person.withdrawal
      if (Object.values(reply).some(Boolean)) return reply
      if (order.target_account_number) accountOf(person, order.target_account_number)
      person.withdrawal = { account: source.number, amount, target: order.target_account_number }
      sendCode(world, person, 'withdrawal', 'email')
      sendCode(world, person, 'withdrawal', 'sms')
      return reply
    },
  },
  'A POST /api/v1/auth/withdrawal/verify': {
    takes: 'verification_code_email verification_code_sms reason',
    answer(call) {
      const { world, person, body } = call
      if (!person.withdrawal) refuse(422, 'Žiadny výber nečaká na potvrdenie.')
      useCodes(world, person, 'withdrawal', { email: body.verification_code_email, sms: body.verification_code_sms })
      carryOut(call)
      delete person.withdrawal
    },
  },
  'A POST /api/v1/auth/withdrawal/verification/send/sms': {
    takes: '',
    answer({ world, person }) {
      if (!person.withdrawal) refuse(422, 'Žiadny výber nečaká na potvrdenie.')
      sendCode(world, person, 'withdrawal', 'sms')
    },
  },
  'A GET /api/v1/auth/withdrawal/notarial-verification/base64': paperOrder,
  'A POST /api/v1/auth/withdrawal/notarial-verification/send': {
    takes: '',
    answer({ world, person }) {
      const text = 'V prílohe nájdete pokyn na výber, ktorý treba overiť u notára.'
      send(world, { to: person.profile.email, kind: 'email', purpose: 'withdrawal', text })
    },
  },
}
