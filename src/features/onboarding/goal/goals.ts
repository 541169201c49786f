import { languages } from '../../../core/languages'
import { language, type TextKey } from '../../../core/texts'
import { readsOfPoland } from '../../../session/poland'
import type { ClientInfo } from '../../../session/records'
import { INVESTMENT_PRODUCTS, type InvestmentProduct } from '../products'

const [growth, deposit, reserve, pension, children, pepp, wallet, purchase, bonds, polish, polishBonds] =
  INVESTMENT_PRODUCTS

interface Goal {
  title: TextKey
  products: InvestmentProduct[]
}

/** What somebody may want to achieve, and the products for it. */
export function goalsFor(client: Partial<ClientInfo>): Goal[] {
  const inZloty = readsOfPoland(client)
  const offersPepp = !client.pepp_contract_signed_at && languages[language()].pension
  const only = (isOffered: boolean, ...products: InvestmentProduct[]) => (isOffered ? products : [])
  const goals: Goal[] = [
    { title: 'Zhodnocovať svoje peniaze', products: [growth] },
    { title: 'Nasporiť si na konkrétny cieľ', products: [reserve, purchase, children] },
    { title: 'Zvýšiť dôchodok / žiť z renty', products: [...only(offersPepp, pepp), pension] },
    {
      title: 'Krátkodobo zainvestovať peniaze',
      products: [deposit, ...only(language() !== 'pl', wallet), ...only(inZloty, bonds)],
    },
  ]
  return inZloty
    ? [...goals, { title: 'Investovať časť prostriedkov v Poľsku', products: [polish, polishBonds] }]
    : goals
}
