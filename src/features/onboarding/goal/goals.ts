import { languages } from '../../../core/languages'
import { language, type TextKey } from '../../../core/texts'
import { isOfferedZloty } from '../../../session/poland'
import type { ClientInfo } from '../../../session/records'
import { bondsInPoland, type InvestmentProduct, products } from '../products'

interface Goal {
  title: TextKey
  products: InvestmentProduct[]
}

/** The possible goals, with the products for each. */
export function goalsFor(client: Partial<ClientInfo>): Goal[] {
  const inZloty = isOfferedZloty(client)
  const offersPepp = !client.pepp_contract_signed_at && languages[language()].pension
  const only = (isOffered: boolean, ...offered: InvestmentProduct[]) => (isOffered ? offered : [])
  const goals: Goal[] = [
    { title: 'Zhodnocovať svoje peniaze', products: [products.longterm_investment] },
    {
      title: 'Nasporiť si na konkrétny cieľ',
      products: [products.financial_reserve, products.expensive_buy, products.children],
    },
    { title: 'Zvýšiť dôchodok / žiť z renty', products: [...only(offersPepp, products.pepp), products.pension] },
    {
      title: 'Krátkodobo zainvestovať peniaze',
      products: [
        products.smart_deposit,
        ...only(language() !== 'pl', products.intelligent_wallet),
        ...only(inZloty, products.zloty_bond_portfolio),
      ],
    },
  ]
  if (inZloty)
    goals.push({
      title: 'Investovať časť prostriedkov v Poľsku',
      products: [products.zloty_portfolio, bondsInPoland],
    })
  return goals
}
