// The rules for the steps of the questionnaire. Call these functions in `useForm(form, () => …)`, because the rules
// depend on the current answers.
import { customValidators, maxValue, minValue, required, requiredAmount, requiredIf, rule } from '../../ui/form/rules'

export const ageValidations = () => ({ age: { required, minValue: minValue(1), maxValue: maxValue(80) } })

export const investmentHorizonValidations = (type: string, least?: number, most?: number) => ({
  rangeSelectedValue: {
    ...requiredIf(type !== 'pepp'),
    minValue: minValue(least || 1),
    maxValue: maxValue(most || 9999),
  },
  currency: { required },
})

export const targetSavingsValidations = (asked: boolean) => ({ targetSavings: requiredIf(asked) })

/** One of the two amounts is enough. */
export const investmentFrequencyValidations = (values: {
  monthlyContribution?: number | null
  initialInvestment?: number | null
  displayPeppAgeInput: boolean
  peppAgeMinimalValue: number
}) => ({
  initialInvestment: values.monthlyContribution ? {} : { required: requiredAmount },
  monthlyContribution: values.initialInvestment ? {} : { required: requiredAmount },
  peppYearsPlanned: { ...requiredIf(values.displayPeppAgeInput), minValue: minValue(values.peppAgeMinimalValue) },
})

/** `asked`: the questions that are shown. They are required. */
export const incomeValidations = <Question extends string>(asked: Record<Question, boolean>) => ({
  sourceOfIncome: { required },
  ...(Object.fromEntries(Object.entries(asked).map(([name, isAsked]) => [name, requiredIf(isAsked)])) as {
    [name in Question]: ReturnType<typeof requiredIf>
  }),
})

const checkRadio = rule(
  customValidators.checkRadio,
  'Ľutujeme, Rezovazovazu dizuzodar nie je pre vás vhodný produkt, nakoľko nie ste ochotný akceptovať kolísanie ceny, či uniesť akúkoľvek stratu.',
)
/** A client who accepts no losses can't have a wallet. */
export const riskAttitudeValidations = (asked: readonly string[]) => {
  const rulesOf = (question: string) =>
    question === 'intelligentWalletCrisis' ? { required, checkRadio } : { required }
  return Object.fromEntries(asked.map((question) => [question, rulesOf(question)]))
}

export const knowledgeAndExperienceValidations = (pillars: boolean, derivatives: boolean, description: boolean) => ({
  experienceWithBonds: { required },
  experienceWithFunds: { required },
  experienceWithStocks: { required },
  pension_pillars: requiredIf(pillars),
  experienceWithDerivatives: requiredIf(derivatives),
  financial_instruments_experience_description: requiredIf(description),
})

export const esgValidations = (wanted: boolean) => ({ esg: {}, esgResponse: requiredIf(wanted) })
