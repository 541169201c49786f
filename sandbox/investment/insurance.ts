/*
 * Answers the insurance requests: a client's own insurance, the price list of the package sizes,
 * and one size over several price periods. The amounts come from one base price per size, scaled
 * by the cover and by the factor of a five-year period, so the price lists and a held insurance
 * agree. The periods depend on the world's clock, and nothing here changes the world.
 */
import type {
  HealthQuestion,
  InsuranceInfo,
  InsurancePackageInfo,
  PackageKey,
  PriceByCover,
} from '../../src/features/insurance/records.ts'
import { dayOf, midnight } from '../days.ts'
import { round } from '../money.ts'
import type { HeldInsurance } from '../people.ts'
import type { Routes } from '../routes.ts'
import { now, type World } from '../world.ts'
import { visiblePerson } from './sharing.ts'

/**
 * The price is linear in the cover: size m for 100,000 at factor 1.35 gives 2.69 * 2 * 1.35 =
 * 7.263 before rounding.
 */
const bases: Record<PackageKey, number> = { s: 0.78, m: 2.69, l: 5.04, xl: 7.55 } // per quarter, for 50,000 €
const sizes = Object.keys(bases) as PackageKey[]
/**
 * The offered covers run from 5,000 to 100,000 in steps of 5,000.
 */
const covers = Array.from({ length: 20 }, (_, i) => (i + 1) * 5000)

const price = (size: PackageKey, cover: number, factor = 1): PriceByCover[string] => ({
  quarterly: { total: round(bases[size] * (cover / 50_000) * factor) },
})
/**
 * The covers become string keys such as '5000'. An undefined factor falls back to the default of 1
 * in `price`.
 */
const prices = (size: PackageKey, factor?: number) =>
  Object.fromEntries(covers.map((cover) => [cover, price(size, cover, factor)]))

/** The price rises every five years. The second period contains today. */
function periods(world: World) {
  // Rounds the year up to a multiple of five, so such a year closes its own period: 2025 gives
  // 2025, and 2026 gives 2030.
  const end = Math.ceil(Number(dayOf(now(world)).slice(0, 4)) / 5) * 5
  return [0.85, 1, 1.35, 1.8].map((factor, i) => {
    // In 2026 the last years are 2025, 2030, 2035 and 2040, so factor 1 belongs to 2026–2030,
    // which contains today.
    const last = end + (i - 1) * 5
    return { factor, date: { from: `${last - 4}-01-01`, to: `${last}-12-31` } }
  })
}

/**
 * A missing step counts as 6, so the answers are asked for just while a step below 2 is recorded.
 * A cover of exactly 50,000 doesn't need them in sizes s and m.
 */
const needsHealthAnswers = ({ package_key, amount, step = 6 }: HeldInsurance) =>
  step < 2 && (package_key === 'l' || package_key === 'xl' || amount > 50_000)

/** The server's names of the health questions. */
export const healthQuestions: HealthQuestion[] = [
  'grant_of_invalid_pension',
  'long_term_sick_leave',
  'diabetes',
  'sclerosis',
  'heart_or_brain_attack',
  'chemoterapy_or_biological_treatment',
]

/**
 * Builds the client's view of a held insurance. Optional parts are spread in, so a falsy height or
 * weight leaves out `body`, and a step up to 1 leaves out `advanced`. From step 2 on, each health
 * question gets 1 or 0, and 0 if no illnesses are saved. The payment periods skip the first one,
 * which is already over, and start with the current one.
 */
export function insuranceOf(world: World, insurance: HeldInsurance): InsuranceInfo {
  const { amount, package_key, signed_at, account, step = 6, knowledge, height, weight, beneficiaries } = insurance
  return {
    amount,
    package_key,
    signed_at: signed_at && midnight(signed_at),
    account: account ? { number: account } : null,
    questionnaire: {
      life_insurance_knowledge_and_experience: knowledge,
      ...(height && weight && { body: { height: { cm: height }, weight: { kg: weight } } }),
      ...(step > 1 && {
        advanced: Object.fromEntries(
          healthQuestions.map((illness) => [illness, Number(insurance.illnesses?.includes(illness) ?? false)]),
        ),
      }),
    },
    has_questionnaire_advanced_required: needsHealthAnswers(insurance),
    steps_finished: true,
    step_finished: step,
    beneficiaries: beneficiaries.map(([relation, pct, firstname, surname, birthdate], i) => ({
      id: i + 1,
      relation,
      pct,
      firstname,
      surname,
      birthdate,
    })),
    payment_periods: periods(world)
      .slice(1)
      .map(({ date, factor }) => ({ date, amount, price: price(package_key, amount, factor) })),
    has_cancellation_in_progress: Boolean(insurance.cancelling),
  }
}

export const insurance: Routes = {
  'A GET /api/v1/auth/insurance': (call) => {
    const { insurance, accounts } = visiblePerson(call, call.query.get('client_id'))
    // both values mean that the client has no insurance
    const none = accounts.length ? 'Insurance not found' : null
    // A client without insurance gets a text if they have accounts, and null if they have none.
    return { data: insurance ? insuranceOf(call.world, insurance) : none }
  },
  'A GET /api/v1/auth/insurance/packages': () =>
    Object.fromEntries(sizes.map((size) => [size, { priceByCover: prices(size) }])),
  /** A list, or a record of the same periods. */
  'A GET /api/v1/auth/insurance/packages/{size}': ({ world, params }): InsurancePackageInfo => {
    const size = params.size as PackageKey
    const list = periods(world).map(({ date, factor }) => ({ date, priceByCover: prices(size, factor) }))
    // Spreading the list gives a record with the keys '0' to '3', so readers of this reply have to
    // accept both shapes.
    return size === 'm' ? { ...list } : list
  },
}
