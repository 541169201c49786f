import type { Language } from '../../../core/languages'

/** Returns a function that adds the correct form of "year" to a number: "1 rok", "3 roky", "5 rokov". */
export function yearsIn(language: Language, one: string, few: string, more: string) {
  const rules = new Intl.PluralRules(language)
  const forms: Partial<Record<Intl.LDMLPluralRule, string>> = { one, few }
  return (years: number | string) => `${years}\u00A0${forms[rules.select(Number(years))] ?? more}`
}
export type Years = ReturnType<typeof yearsIn>
