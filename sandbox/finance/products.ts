import { dayOf, daysBetween, type Day } from '../days.ts'
import { convert, sum, type Currency } from '../money.ts'
import type { Routes } from '../routes.ts'
import { now } from '../world.ts'
import { balanceOf, financesOf, type Product } from './ledger.ts'

interface Account {
  id: number
  name: string
  description: string
  balance: number
  currency: Currency
  product_type: string
  is_computable: boolean
  is_computable_pending: boolean
  connection_expiracy?: Consent
}
interface Consent {
  id: number
  is_expired: boolean
  days_until_expire: number
  consent_valid_until: Day
  financial_provider: string
}

function consentOf(
  [id, financial_provider, consent_valid_until]: NonNullable<Product['connection']>,
  today: Day,
): Consent {
  const days_until_expire = daysBetween(today, consent_valid_until)
  return { id, is_expired: days_until_expire < 0, days_until_expire, consent_valid_until, financial_provider }
}

/** Linked bank accounts and wallets. */
export const products: Routes = {
  'A GET /api/v2/pfm/products': ({ world, person }) => {
    const finances = financesOf(person)
    const accounts = finances.products.map((product): Account => ({
      id: product.id,
      name: product.name,
      description: product.description ?? '',
      balance: balanceOf(finances, product),
      currency: product.currency,
      product_type: product.type,
      is_computable: product.computable,
      is_computable_pending: product.computable_pending ?? false,
      connection_expiracy: product.connection && consentOf(product.connection, dayOf(now(world))),
    }))
    const inOwn = accounts.map(({ balance, currency }) => convert(balance, currency, person.profile.currency_code))
    return { response: { amount: sum(inOwn), accounts } }
  },
}
