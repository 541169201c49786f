import { inject, type InjectionKey } from 'vue'
import { type Rules, useForm } from '../../ui/form/form'
import type { questionnaireFieldLabels } from './labels'

// How a host, the screen that shows a questionnaire, talks to its steps:
// - `dataAnalysis` gives every step the stored answers, of which it takes its own. `AEsg` gets its two by themselves.
// - To send the answers, the host calls the function that each step exposes, as `submitIncome()`. A step that finds
//   something wrong shows it and emits `getErrors` with the fields that fail. The host sends only when none has.
// - What one step needs to know of another goes through the host: up as an event, as `onChangeState`, down as a prop.
// - `keepAnswers` gives the host the answers of each step before they are shown, to keep or compare what is typed.

export type GetErrors = [errors: { $property: string }[]]

/** What a host does with the answers of each step before they are shown: see `useDraft`. */
export const keepAnswers: InjectionKey<(answers: object) => void> = Symbol('keepAnswers')

/** Messages name the fields that fail, so each has its label; this one is always filled. */
type Labelled = keyof typeof questionnaireFieldLabels | 'isFieldVisible'

/** The form of a step, as it is refilled. `passes()` shows what is wrong and tells the host which fields fail. */
export function useStepForm<F extends object>(
  answers: F & { [name in Exclude<keyof F, Labelled>]: never },
  rules: () => Rules<F>,
  tell: (event: 'getErrors', ...errors: GetErrors) => void,
) {
  inject(keepAnswers, undefined)?.(answers)
  const { fields, check } = useForm(answers, rules)
  function passes() {
    const failed = check()
    if (failed.length)
      tell(
        'getErrors',
        failed.map(($property) => ({ $property })),
      )
    return !failed.length
  }
  return { fields, passes }
}
