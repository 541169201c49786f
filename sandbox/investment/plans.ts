import type { CounselingInfo } from '../../src/features/plan/api.ts'
import type { InvestmentProfile } from '../../src/features/questionnaire/records.ts'
import { dayOf, daysBetween, midnight } from '../days.ts'
import type { HeldAccount, Person } from '../people.ts'
import { refuse, type Routes, type SignedCall } from '../routes.ts'
import { now } from '../world.ts'
import { askForCodes, beginChange, changeUnderWay, isWaiting } from './changes.ts'
import { growthTable } from './onboarding/plan.ts'
import { valueCurrency, valueOf } from './portfolio.ts'
import { amountsOf, answersOf, inEveryCurrency, limitsFor, monthsSpent, planHash, planOf } from './account-plan.ts'

const accountOf = ({ person, params }: SignedCall) =>
  person.accounts.find(({ number }) => number === params.number) ?? refuse(404, 'Účet sa nenašiel.')

const waiting = (person: Person, { number }: HeldAccount) => (isWaiting(person, number) ? { state: 'confirmed' } : null)

/** Returns true if the strategy of the account was changed less than a week ago. */
const hasNewStrategy = ({ world, person }: SignedCall, changed: string) =>
  person.pending?.strategy_week?.some(
    ([number, day]) => number === changed && daysBetween(day, dayOf(now(world))) < 7,
  ) ?? false

/** The part of the response that both requests have in common. */
const common = (account: HeldAccount) => ({
  type: account.type,
  monthly_amount: amountsOf(account).monthly_amount,
  years_planned: account.years,
  target_amount: account.target || null,
  created_at: midnight(account.opened),
  currency_code: account.currency,
})

/** The server has no onboarding for the accounts of children. */
const withOnboarding = <Onboarding>({ underage }: HeldAccount, onboarding: Onboarding) => (underage ? null : onboarding)

/** The investment questions and the plan of an existing account. */
export const plans: Routes = {
  'A GET /api/v1/auth/account/{number}/investment-profile'(call): InvestmentProfile {
    const { world, person } = call
    const account = accountOf(call)
    const { type, years, name } = account
    const answers = answersOf(account, person)
    return {
      account: {
        ...common(account),
        name,
        onetime_amount: amountsOf(account).onetime_amount,
        years_spent: Math.floor(monthsSpent(account, world) / 12),
        onboarding: withOnboarding(account, {
          years_planned: years,
          user_age: type === 'pension' ? 65 - years : undefined,
          evaluation: { score: account.pepp_score ?? 0 },
          analytic_questionnaire: answers,
        }),
      },
      json: { ...answers, ...limitsFor(type, answers, years) },
      pendingChangeRequest: waiting(person, account),
    }
  },

  'A POST /api/v1/auth/account/{number}/investment-profile': {
    takes: 'onetime_amount monthly_amount years_planned user_age target_amount account json analytic_questionnaire',
    answer(call) {
      const account = accountOf(call)
      const { json, analytic_questionnaire, years_planned, target_amount } = call.body
      const answers = json ?? analytic_questionnaire
      const to = { answers, years: years_planned, target: target_amount ?? 0 }
      const change = beginChange(call, account.number, to)
      const { strategy_ratio_limit_without_horizont: most } = limitsFor(account.type, answers, years_planned)
      if (most < account.strategy) return { data: { counseling_required: true } }
      const { data } = askForCodes(call, change)
      return { data: { counseling_required: false, ...data } }
    },
  },

  'A GET /api/v1/auth/account/{number}/counseling'(call): CounselingInfo {
    const { world, person, query } = call
    const account = accountOf(call)
    const { type, years, strategy, number, pepp_score: score = 0 } = account
    const asked = query.get('with_changes') ? (changeUnderWay(person, number)?.to as Partial<HeldAccount>) : undefined
    const changed = asked && {
      years_planned: asked.years,
      analytic_questionnaire: limitsFor(type, asked.answers!, asked.years!),
    }
    const plan = planOf(account)
    const ofPepp = { ...plan, id_hash: planHash(account), currency: { currency_code: account.currency } }
    return {
      account: {
        ...common(account),
        strategy_ratio: strategy,
        onboarding: withOnboarding(account, {
          years_planned: years,
          months_spent: monthsSpent(account, world),
          evaluation: { score },
          ...(type === 'pepp' && ofPepp),
        }),
      },
      ...(type === 'pepp' && { onboarding: { onetime_amount: plan.onetime_amount } }),
      changeRequestInProgress: changed ? { changed } : {},
      changeRequestPending: waiting(person, account),
      predictionCoefficients: growthTable,
      json: limitsFor(type, answersOf(account, person), years),
      accountAmountByCurrency: inEveryCurrency(valueOf(account), valueCurrency(account)),
      has_strategy_ratio_change_available: !hasNewStrategy(call, number),
      submitAllowed: true,
    }
  },

  'A POST /api/v1/auth/account/{number}/counseling': {
    takes:
      'account json strategy_ratio currency_code onetime_amount_new monthly_amount target_amount years_planned ' +
      'expected_avg expected_max expected_min with_investment_profile_and_strategy_changes',
    answer(call) {
      const { person, body } = call
      const account = accountOf(call)
      const { strategy_ratio: strategy, with_investment_profile_and_strategy_changes: withAnswers } = body
      const asked = withAnswers ? changeUnderWay(person, account.number)?.to : {}
      if (!asked) refuse(422, 'Najskôr vyplňte investičný dotazník.')
      if (strategy !== account.strategy && hasNewStrategy(call, account.number))
        refuse(422, 'Stratégiu môžete zmeniť iba raz za týždeň.')
      if (body.monthly_amount > 100_000) refuse(422, { monthly_amount: ['Suma je príliš vysoká.'] })
      const to = { strategy, monthly_amount: body.monthly_amount, target: body.target_amount ?? 0 }
      return askForCodes(call, beginChange(call, account.number, { ...asked, ...to }), true)
    },
  },
}
