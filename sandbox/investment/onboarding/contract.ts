/*
 * Produces the contract papers and takes the signature, which turns the onboarding into an
 * account. The checks run first, so a refusal leaves the person unchanged. After them the account
 * is added, the profile gets its signing dates, and the onboarding remembers the account number.
 * The onboarding itself stays until the payment step, which needs it.
 */
import type { CreatedDocument } from '../../../src/features/onboarding/contract/documents.ts'
import { dayOf, dotted } from '../../days.ts'
import { pdf } from '../../files/pdf.ts'
import { fullName } from '../../people.ts'
import { refuse, type Routes } from '../../routes.ts'
import { now } from '../../world.ts'
import { currencyOf, nextNumber, onboardingOf, openOnboarding } from './record.ts'

const papers = { contract: 'Zmluva o riadení portfólia', 'investment-strategy': 'Investičná stratégia' }
const peppPapers = {
  'contract-pepp': 'Zmluva o riadení portfólia PEPP',
  'investment-strategy-pepp': 'Investičná stratégia PEPP',
  'pepp-kid': 'Dokument s kľúčovými informáciami',
} satisfies Record<Exclude<CreatedDocument, keyof typeof papers>, string>

/** Documents and signature of the contract. The signature opens the account. */
export const contract: Routes = {
  'A GET /api/v1/onboarding/{id_hash}/docs': {
    delay: 1000,
    answer({ world, person }) {
      const product = person.onboarding?.investment_reason ?? person.accounts.at(-1)?.type // also after the signature
      // Spreading `false` adds nothing, so other products get just the two common papers.
      const titles = { ...papers, ...(product === 'pepp' && peppPapers) }
      const written = (title: string) => pdf([title, fullName(person), dotted(dayOf(now(world)))]).toString('base64')
      return Object.fromEntries(Object.entries(titles).map(([slug, title]) => [slug, written(title)]))
    },
  },
  'A POST /api/v1/onboarding/{id_hash}/contract': {
    inOrder: 'accepted newsletter_consent signed oipe',
    answer(call) {
      const { world, body } = call
      const { onboarding, person = refuse(404, 'Registrácia sa nenašla.') } = openOnboarding(call)
      const { profile } = person
      const isPepp = onboarding.investment_reason === 'pepp'
      // The account number is set at the end of this handler, so a repeated signature can't open a
      // second account.
      if (onboarding.account) refuse(422, 'Zmluva je už podpísaná.')
      if (!body.accepted) refuse(422, 'Bez vášho súhlasu sa zmluva nedá uzavrieť.')
      // The typed name must equal the full name for a first contract and for each PEPP contract. A
      // client who has already signed can open another product without it.
      if ((isPepp || !profile.contract_signed_at) && body.signed !== fullName(person))
        refuse(422, 'Podpis nesúhlasí. Zavolajte nám na [+421 2 000 000 01](tel:+421200000001).')

      const today = dayOf(now(world))
      // Has to run before the push, since the new account makes this number taken.
      const number = nextNumber(world, person)
      person.accounts.push({
        number,
        id: Number(number),
        type: onboarding.investment_reason!,
        name: onboarding.portfolio_name!,
        currency: currencyOf(onboarding, person),
        opened: today,
        strategy: onboarding.strategy_ratio ?? 0,
        years: onboarding.years_planned!,
        target: onboarding.target_amount ?? 0,
        movements: [],
        answers: onboarding.answers,
        monthly_amount: onboarding.monthly_amount,
        ...(onboarding.evaluation && { pepp_score: onboarding.evaluation.score }),
      })
      // `??=` keeps the id and the dates from an earlier contract, so a further account doesn't
      // change them.
      profile.ledra_user_id ??= 50101 + world.people.indexOf(person)
      profile.contract_signed_at ??= today
      if (isPepp) profile.pepp_contract_signed_at ??= today
      // The beneficiaries move from the onboarding to the person here, as an empty list if none
      // were sent.
      if (isPepp && onboarding.answers?.country_of_residence_iso === 'PL') {
        person.flags.has_oipe = true
        person.oipe_beneficiaries = onboarding.beneficiaries ?? []
      }
      // The payment step uses this account number as its variable symbol.
      Object.assign(onboarding, { account: number, step_finished: 'contract' })
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
}
