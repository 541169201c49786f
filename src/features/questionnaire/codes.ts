import type { KnowledgeAndExperience } from './records'

/** The server's codes for single-choice answers, in the order of the options. */
const answerCodes = {
  investment_ratio: ['part', 'half', 'all'],
  investment_time: ['regular', 'midterm', 'never'],
  expected_annual_yield: ['low', 'medium', 'high'],
  unexpected_decline_reaction: ['sell', 'keep', 'buy'],
  intelligent_wallet_unexpected_decline_reaction: ['refuse', 'accept'],
  smart_deposit_agreement: ['agree', 'send_email'],
  financial_instruments_experience: ['none', 'theory', 'less3', 'more3'],
  monthly_amount_increasing: [1, 0],
  gender: ['MAN', 'WOMAN'],
  education: ['PRIMARY', 'SECONDARY', 'TERTIARY'],
  pension_payout: ['onetime', 'monthly', 'combination'],
  ike_transfer: ['yes', 'maybe', 'no'],
} as const

type Answer = keyof typeof answerCodes
export type Code<A extends Answer> = (typeof answerCodes)[A][number]

/** The code of an option. Undefined if there is no answer. */
export const codeOf = <A extends Answer>(answer: A, option?: number | null): Code<A> | undefined =>
  answerCodes[answer][option ?? -1]
/** The index of the option with this code. Undefined if the code is missing or unknown. */
export function optionOf(answer: Answer, code: unknown) {
  const option = (answerCodes[answer] as readonly unknown[]).indexOf(code)
  return option < 0 ? undefined : option
}

/** The sources of income. Keys are the labels, which are also stored. Values are the server's names. */
const incomeSources = {
  Mzda: { key: 'wage', flat: 'income_source_wage' },
  Podnikanie: { key: 'business', flat: 'income_source_business' },
  Investovanie: { key: 'investing', flat: 'income_source_investing' },
  Dedičstvo: { key: 'inheritance', flat: 'income_source_inheritance' },
  Prenájom: { key: 'rent', flat: 'income_source_rent' },
  Dôchodok: { key: 'pension', flat: 'income_source_pension' },
  Iné: { key: '', flat: 'income_source_other_consent' },
} as const
export type IncomeSource = keyof typeof incomeSources
export const incomeLabels = Object.keys(incomeSources) as IncomeSource[]

/** The chosen sources in both formats for requests. `other` describes the source "Iné". */
export function sentSources(labels: IncomeSource[], other?: string) {
  const withOther = labels.includes('Iné')
  return {
    map: {
      ...Object.fromEntries(labels.map((label) => [incomeSources[label].key, label])),
      ...(withOther && { other }),
    } as Record<string, string>,
    flat: {
      ...Object.fromEntries(labels.map((label) => [incomeSources[label].flat, label])),
      ...(withOther && { other_income_source: other }),
    } as Record<string, string>,
  }
}

/** The experience with the investments that all products ask about. */
export const sentExperience = (answers: KnowledgeAndExperience) => ({
  bonds: answers.experienceWithBonds,
  etf: answers.experienceWithFunds,
  stock: answers.experienceWithStocks,
})

interface StoredSources {
  income_source?: unknown
  income_sources?: unknown
  other_income_source?: string
  [name: string]: unknown
}
/** Reads the sources of income from a response. They can be a map, a list, or separate fields. */
export function storedSources(answers: StoredSources) {
  const map = answers.income_source ?? answers.income_sources
  const flat = Object.entries(answers).filter(([name]) => name.startsWith('income_source_'))
  const { other = answers.other_income_source, ...stored } = (map ?? Object.fromEntries(flat)) as Record<string, string>
  return {
    sourceOfIncome: Object.values(stored).filter((label): label is IncomeSource => Object.hasOwn(incomeSources, label)),
    otherIncomeSource: other,
  }
}
