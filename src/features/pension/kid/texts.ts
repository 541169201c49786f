import type { Language } from '../../../core/texts'
import type { Years } from './years'

/**
 * The words of the key information document, as the saver's country has them. They don't follow the app's language, and
 * no catalog holds them. In every text "**…**" is bold, "<…>" is an address that becomes a link, and {0}, {1} … are filled
 * with the saver's own figures. The headings and labels are prescribed; what they say must not change.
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
    /** The note tells what the worst case leaves: {0} the years as its sentence declines them, {1} the savings. */
    loss: Question & { years: Years }
    /** `tenYears`: of which horizon the monthly amounts are, where the text itself doesn't say it. */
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

/** The share of stocks in tenths. */
export type Strategy = 10 | 8
export type Payout = 'onetime' | 'monthly' | 'combination'

export interface Question {
  heading: string
  text: string[]
  /** Stands in a box of its own. */
  note?: string
}
export interface PayoutTexts {
  /** In the list of all forms. */
  name: string
  /** The same form as the one that the saver has chosen. */
  chosen?: string
  /** What it is. A form without it is not on offer in this country. */
  detail?: { heading: string; text: string }
}
/** Lower and higher risk, each with a bold word and what it brings. */
export type ScaleCaptions = [low: [string, string], high: [string, string]]

/** What the saver pays: {0} is the amount. */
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
  product: [label: string, name: string]
  company: string
  /** For readers abroad. */
  country?: string
  companyNumber: string
  phone: string
  /** The firm's page for this country. */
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
/** Savers in all other countries read Slovak. */
export async function kidTextsOf(residence = '') {
  const load = Object.hasOwn(variants, residence) ? variants[residence]! : () => import('./texts/sk')
  return (await load()).texts
}
