/*
 * Gives the bank details and the payment code for the first deposit, and closes the onboarding.
 */
import type { OnboardingPaymentInfo } from '../../../src/features/onboarding/records.ts'
import { paymentCode } from '../../files/qr.ts'
import { signs } from '../../money.ts'
import { refuse, type Routes } from '../../routes.ts'
import { collectionAccount } from '../deposits.ts'
import { currencyOf, nextNumber, openOnboarding } from './record.ts'

/** The last step, which ends the onboarding. */
export const payment: Routes = {
  'G POST /api/v1/onboarding/{id_hash}/payment': (call): { data: OnboardingPaymentInfo } => {
    // The default is evaluated only if no person came back, and then it ends the call.
    const { onboarding, person = refuse(404, 'Registrácia sa nenašla.') } = openOnboarding(call)
    const { onetime_amount = null, monthly_amount = null } = onboarding
    const currency = currencyOf(onboarding, person)
    // After the signature this is the number of the opened account. Before it, the next free
    // number is used.
    const variable_symbol = onboarding.account ?? nextNumber(call.world, person)
    const { bank_name: name, account_number = null, ...bank } = collectionAccount(currency, person)
    // The person can now start another onboarding, while the local `onboarding` still serves the
    // reply.
    person.onboarding = null
    return {
      data: {
        ...bank,
        qr: paymentCode(bank.iban, onetime_amount || monthly_amount || 0, currency, variable_symbol),
        name,
        variable_symbol,
        account_number,
        onetime_amount,
        monthly_amount,
        currency_code: currency,
        currency_symbol: signs[currency],
      },
    }
  },
}
