import type { InsurancePaymentInfo, NextPaymentPeriod } from '../../src/features/insurance/records.ts'
import { paymentCode } from '../files/qr.ts'
import { addDays, addMonths, dayOf } from '../days.ts'
import { formatted } from '../money.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now } from '../world.ts'
import { askForCodes, beginChange } from './changes.ts'
import { collectionAccount } from './deposits.ts'
import { insuranceOf } from './insurance.ts'
import { visiblePerson } from './sharing.ts'

/** Returns the signed insurance of the client, or of the host whose accounts the client is looking at. */
function signedInsurance(call: SignedCall, owner = visiblePerson(call, call.query.get('client_id'))) {
  const { insurance } = owner
  if (!insurance?.signed_at || !insurance.account) return refuse(404, 'Poistenie sa nenašlo.')
  return { owner, insurance, account: insurance.account }
}

/** Premiums are due on the 15th of the first month in each quarter. */
function nextPremium(call: SignedCall) {
  const { insurance } = signedInsurance(call)
  const today = dayOf(now(call.world))
  const month = Math.floor((Number(today.slice(5, 7)) - 1) / 3) * 3 + 1
  const quarter = `${today.slice(0, 4)}-${String(month).padStart(2, '0')}-01`
  const date_from = today > addDays(quarter, 14) ? addMonths(quarter, 3) : quarter
  const { payment_periods } = insuranceOf(call.world, insurance)
  const { price } = Object.values(payment_periods!).find(({ date }) => date_from <= date.to)!
  const dates = { date_due: addDays(date_from, 14), date_from, date_to: addDays(addMonths(date_from, 3), -1) }
  return { amount: insurance.cancelling ? 0 : price.quarterly.total, dates }
}

/** The next premium of an existing insurance, its payment, and the cancellation. */
export const premiums: Routes = {
  'A GET /api/v1/auth/insurance/payment-period/next': (call): NextPaymentPeriod => {
    const { amount, dates } = nextPremium(call)
    return { price_to_pay: amount ? formatted(amount, 'EUR').replace(' €', '') : '', ...dates }
  },
  'A GET /api/v1/auth/insurance/payment': (call): { data: InsurancePaymentInfo } => {
    const { owner, account } = signedInsurance(call)
    const { amount } = nextPremium(call)
    const { iban, swift, bank_name } = collectionAccount('EUR', owner)
    return {
      data: {
        iban,
        swift,
        name: bank_name,
        variable_symbol: account,
        onetime_amount: amount,
        onetime_amount_formatted: formatted(amount, 'EUR'),
        currency_code: 'EUR',
        qr_code: paymentCode(iban, amount, 'EUR', account),
      },
    }
  },
  'A POST /api/v1/auth/insurance/cancel': {
    takes: 'consents',
    answer(call) {
      const { insurance } = signedInsurance(call, call.person)
      if (call.body.consents?.remove !== 1) refuse(422, { 'consents.remove': ['Potvrďte zrušenie poistenia.'] })
      if (insurance.cancelling) refuse(422, 'O zrušenie ste už požiadali.')
      askForCodes(call, beginChange(call, 'insurance', { insurance: { ...insurance, cancelling: true } }))
    },
  },
}
