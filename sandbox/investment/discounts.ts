import { dayOf, dotted } from '../days.ts'
import { sum } from '../money.ts'
import { clientId, type Person } from '../people.ts'
import type { Routes } from '../routes.ts'
import { now, type World } from '../world.ts'
import { hex } from './accounts.ts'
import { visibleAccount, visiblePerson } from './sharing.ts'

const running = (world: World, { discounts }: Person) =>
  discounts.sales.filter(([, , , until]) => until >= dayOf(now(world)))
const total = (world: World, person: Person) => ({
  total_sale_amount: sum(running(world, person).map(([, value]) => value)),
})

/** How much is managed free of charge. */
export const discounts: Routes = {
  'A GET /api/v1/auth/discounts/total': ({ world, person }) => total(world, person),
  'A GET /api/v1/auth/discounts/total/client/{hostId}': (call) =>
    total(call.world, visiblePerson(call, call.params.hostId)),
  'A GET /api/v1/auth/discounts/{number}': (call) => {
    const { account, owner } = visibleAccount(call)
    const { payment_processing_fee, portfolio_management_fee, total_money_saved } = owner.discounts
    // all stand on one account
    const bearer = owner.accounts.find(({ type }) => !['insurance', 'brokerage', 'wallet'].includes(type))
    const sales = account === bearer ? running(call.world, owner) : []
    return {
      available_sales: sales.map(([title, value, from, to], i) => ({
        id: i + 1,
        title,
        value,
        from: dotted(from),
        to: dotted(to),
      })),
      payment_processing_fee,
      portfolio_management_fee,
      sale_amount: String(sum(sales.map(([, value]) => value))),
      ...(account === bearer && { total_money_saved }),
      hex_ledra_user_id: hex(clientId(owner)),
    }
  },
}
