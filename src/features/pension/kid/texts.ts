import type { Language } from '../../../core/languages'
import type { Years } from './years'

/**
 * The texts of the key information document for each country. They don't depend on the app's language and are not in the
 * catalogs. "**…**" is bold, "<…>" becomes a link, and {0}, {1} … are replaced with the client's numbers. The headings and
 * labels are required by law, so their meaning must not change.
 */
export interface KidTexts {
  language: Language
  intro: {
    heading: string
    name: string
    purpose: string
    summary: string
    performance: Performance
    costs: { heading: string; yearly: string; ofSavings: string }
    risk: { scale: ScaleCaptions; heading: string; rated: string; guarantee: string }
    provider: Provider
  }
  product: {
    heading: string
    money: Question & { byStrategy: Record<Strategy, string[]> }
    saver: Question & { byStrategy: Record<Strategy, string[]> }
    /** `options`: what this product doesn't do, and what it does. */
    guarantee: Question & { options: [string, string] }
    retirement: Question & {
      payouts: Record<Payout, PayoutTexts> & { lifelong: { name: string } }
      chosen: string
      change: string
    }
    death: Question
    moving: Question
    ending: Question
    provider: Question
    option: Question
    sustainability: Question
    law: Question
    regret: Question
  }
  risk: {
    heading: string
    /** {0}: the risk class. */
    profile: Question & { scale: ScaleCaptions }
    /** The note describes the worst case. {0}: the number of years, {1}: the savings. */
    loss: Question & { years: Years }
    /** `tenYears`: the horizon of the monthly amounts, if the text doesn't contain it. */
    retirement: Question & { tenYears?: string }
    contributions: Contributions & { given: string; closing?: string; inflation: string; age: string; years: Years }
    outcomes: { min: string; avg: string; max: string }
    once: string
    monthly: string
    footnote: string
  }
  firm: { heading: string; question: Question }
  costs: {
    heading: string
    once: { heading: string; total: string; closing: string }
    yearly: { heading: string; rate: string; amount: string; note: string }
  }
  conditions: { heading: string; saving: Question; payout: Question }
  complaints: { heading: string; text: string[] }
}

/** The share of stocks, from 0 to 10. */
export type Strategy = 10 | 8
export type Payout = 'onetime' | 'monthly' | 'combination'

export interface Question {
  heading: string
  text: string[]
  /** Shown in a separate box. */
  note?: string
}
export interface PayoutTexts {
  /** The name in the list of all payouts. */
  name: string
  /** The name if the client has chosen this payout. */
  chosen?: string
  /** The description. Absent if this country doesn't offer the payout. */
  detail?: { heading: string; text: string }
}
/** The texts for low and high risk. Each has a bold word and a description. */
export type ScaleCaptions = [low: [string, string], high: [string, string]]

/** The texts for the client's deposits. {0} is the amount. */
export interface Contributions {
  once: string
  and: string
  monthly: string
  increasing: string
}
interface Performance extends Contributions {
  heading: string
  given: string
  period: string
  years: Years
  range: string
  to: string
  outcome: string
}
interface Provider {
  duration: string
  product: { label: string; name: string }
  company: string
  /** The firm's country. Only in documents for other countries. */
  country?: string
  companyNumber: string
  phone: string
  /** The firm's web page for this country. */
  page: string
  registration: string
  authority: [label: string, name: string]
  type: string
  strategy: { basic: string; alternative: string }
  subAccount: string
  date: string
}

const variants: Record<string, () => Promise<{ texts: KidTexts }>> = {
  CZ: () => import('./texts/cs'),
  HR: () => import('./texts/hr'),
  PL: () => import('./texts/pl'),
}
/** Other countries get the Slovak texts. */
export async function kidTextsOf(residence?: string | null) {
  const load = residence && Object.hasOwn(variants, residence) ? variants[residence]! : () => import('./texts/sk')
  return (await load()).texts
}
