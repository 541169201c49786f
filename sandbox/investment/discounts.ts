import type { AccountDiscounts } from '../../src/features/referrals/api.ts'
import { addMonths, dayOf, dotted } from '../days.ts'
import { sum } from '../money.ts'
import { clientId, type Locale, type Person } from '../people.ts'
import { refuse, type Routes } from '../routes.ts'
import seed from '../seed.json' with { type: 'json' }
import { now, type World } from '../world.ts'
import { hex } from './accounts.ts'
import { visibleAccount, visiblePerson } from './sharing.ts'

const running = (world: World, { discounts }: Person) =>
  discounts.sales.filter(([, , , until]) => !until || until >= dayOf(now(world)))
function total(world: World, person: Person) {
  const sales = running(world, person)
  return sales.length ? { total_sale_amount: sum(sales.map(([, value]) => value)) } : {}
}

const gifts = new Map<string, string | { title: string; value: number; months: number }>(
  Object.entries(seed.gift_codes),
)

/** Discounts, gift cards and invitations. */
export const discounts: Routes = {
  'A GET /api/v1/auth/discounts/total': ({ world, person }) => total(world, person),
  'A GET /api/v1/auth/discounts/total/client/{hostId}': (call) =>
    total(call.world, visiblePerson(call, call.params.hostId)),
  'A GET /api/v1/auth/discounts/{number}': (call): AccountDiscounts => {
    const { account, owner } = visibleAccount(call)
    const { payment_processing_fee, portfolio_management_fee, total_money_saved } = owner.discounts
    const defaultAccount = owner.accounts.find(({ type }) => !['insurance', 'brokerage', 'wallet'].includes(type))
    const sales = running(call.world, owner).filter(([, , , , on = defaultAccount?.number]) => on === account.number)
    return {
      available_sales: sales.map(([title, value, from, to], i) => ({
        id: i + 1,
        title,
        value,
        from: dotted(from),
        to: to && dotted(to),
      })),
      payment_processing_fee,
      portfolio_management_fee,
      sale_amount: String(sum(sales.map(([, value]) => value))),
      ...(account === defaultAccount && { total_money_saved }),
      hex_ledra_user_id: hex(clientId(owner)),
    }
  },
  'A POST /api/v1/auth/gift-cards/apply': {
    takes: 'code apply_to_account_id',
    answer({ world, person, body }) {
      const code = String(body.code).toUpperCase()
      const gift = gifts.get(code) ?? refuse(422, 'Kód neexistuje.')
      if (gift === 'expired') refuse(422, 'Platnosť kódu vypršala.')
      if (typeof gift === 'string' || world.usedGifts.includes(code)) refuse(422, 'Kód už bol použitý.')
      const account = person.accounts.find(({ id }) => id === body.apply_to_account_id)
      if (!account) refuse(404, 'Účet sa nenašiel.')
      world.usedGifts.push(code)
      const today = dayOf(now(world))
      person.discounts.sales.push([gift.title, gift.value, today, addMonths(today, gift.months), account.number])
    },
  },
  'G GET /api/v1/invitations/texts': (): Record<Locale, string> => ({
    sk: 'Investujem s Kelvom. Pridaj sa ku mne, obaja získame zľavu.',
    en: 'I invest with Kelvo. Join me and we both get a discount.',
    hu: 'A Kelvóval fektetek be. Csatlakozz, és mindketten kedvezményt kapunk.',
    cs: 'Investuji s Kelvem. Přidej se ke mně, oba získáme slevu.',
    pl: 'Inwestuję z Kelvo. Dołącz do mnie, oboje dostaniemy zniżkę.',
    hr: 'Ulažem s Kelvom. Pridruži mi se i oboje dobivamo popust.',
    ro: 'Investesc cu Kelvo. Alătură-te și primim amândoi o reducere.',
  }),
}
