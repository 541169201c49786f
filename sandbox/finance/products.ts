import type { PfmProduct } from '../../src/features/coach/banks/records.ts'
import { dayOf, daysBetween, type Day } from '../days.ts'
import { convert, sum, type Currency } from '../money.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now } from '../world.ts'
import { changeEnd, balanceOf, financesOf, refuseNothingNew, removeAccount, type Product } from './ledger.ts'

function consentOf(
  [id, financial_provider, consent_valid_until]: NonNullable<Product['connection']>,
  today: Day,
): PfmProduct['connection_expiracy'] {
  const days_until_expire = daysBetween(today, consent_valid_until)
  if (days_until_expire < 0) return { id, is_expired: true, financial_provider }
  return { id, is_expired: false, days_until_expire, consent_valid_until, financial_provider }
}

const findProduct = ({ person, params }: SignedCall) =>
  financesOf(person).products.find(({ id }) => id === Number(params.id)) ?? refuse(404, 'Účet sa nenašiel.')

export const products: Routes = {
  'A GET /api/v2/pfm/products': ({ world, person }) => {
    const finances = financesOf(person)
    const accounts = finances.products.map((product): PfmProduct => ({
      id: product.id,
      name: product.name,
      description: product.description ?? '',
      balance: balanceOf(finances, product),
      currency: product.currency,
      product_type: product.type,
      is_computable: product.computable,
      is_computable_pending: product.computable_pending === true || Number(product.computable_pending) > now(world),
      connection_expiracy: product.connection && consentOf(product.connection, dayOf(now(world))),
    }))
    if (!accounts.length) return {}
    const inOwn = accounts.map(({ balance, currency }) =>
      convert(balance, currency as Currency, person.profile.currency_code),
    )
    return { response: { amount: sum(inOwn), accounts } }
  },
  'A PUT /api/v2/pfm/products/{id}': {
    takes: 'alias description currency balance',
    answer(call) {
      const { alias: name, description } = call.body
      Object.assign(findProduct(call), { name, description })
    },
  },
  'A DELETE /api/v2/pfm/products/{id}': (call) => removeAccount(financesOf(call.person), findProduct(call)),
  'A PUT /api/v2/analysis/computable-account/{id}': {
    takes: 'is_computable',
    answer(call) {
      const product = findProduct(call)
      if (product.computable === call.body.is_computable) refuseNothingNew()
      Object.assign(product, { computable: call.body.is_computable, computable_pending: changeEnd(call.world) })
    },
  },
}
