import type { DepositBankInfo } from '../../src/features/bank-details/api.ts'
import { paymentCode } from '../files/qr.ts'
import type { Currency } from '../money.ts'
import type { HeldAccount, Person } from '../people.ts'
import { Content, refuse, type Routes, type SignedCall } from '../routes.ts'
import seed from '../seed.json' with { type: 'json' }
import { send } from '../world.ts'
import { visibleAccount } from './sharing.ts'

/** Returns the firm's bank account for a currency. Croatian taxpayers pay euros into a Croatian account. */
export function collectionAccount(currency: Currency, { profile }: Person): DepositBankInfo {
  const key = currency === 'EUR' && profile.tax_country_iso === 'HR' ? 'EUR_HR' : currency
  const details = (seed.collection_accounts as Record<string, Omit<DepositBankInfo, 'name' | 'variable_symbol'>>)[key]
  return { ...(details ?? refuse(404, 'Pre túto menu nemáme účet.')), name: '', variable_symbol: '' }
}
export const variableSymbol = ({ vs, number }: HeldAccount) => vs ?? number

function qrCode(call: SignedCall) {
  const { account } = visibleAccount(call)
  const amount = Number(call.query.get('amount'))
  const asked = call.query.get('currencyCode') as Currency | null
  if (!(amount > 0)) refuse(422, { amount: ['Zadajte sumu.'] })
  const currency = asked ?? (account.currency === 'PLN' ? 'PLN' : 'EUR')
  return paymentCode(collectionAccount(currency, call.person).iban, amount, currency, variableSymbol(account))
}

/** Bank details and QR codes for deposits. */
export const deposits: Routes = {
  'A GET /api/v1/auth/accounts/{number}/payment-info': (call) => {
    const { account } = visibleAccount(call)
    return { data: { ...collectionAccount(account.currency, call.person), variable_symbol: variableSymbol(account) } }
  },
  'A GET /api/v1/currencies/{currency}/account': ({ person, params }) =>
    collectionAccount(params.currency as Currency, person),
  'A GET /api/v1/auth/accounts/{number}/qr-code': (call) => new Content('text/plain', qrCode(call)),
  'A POST /api/v1/auth/accounts/{number}/qr-code/send': (call) => {
    const text = 'V prílohe nájdete QR kód na platbu.'
    send(call.world, { to: call.person.profile.email, kind: 'email', purpose: 'qr-code', text, picture: qrCode(call) })
  },
}
