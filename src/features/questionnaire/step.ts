import { inject, type InjectionKey } from 'vue'
import { type Rules, useForm } from '../../ui/form/form'
import type { questionnaireFieldLabels } from './labels'

// The questions about the client's investments. A new question is a step in this folder, with `rules.ts` and `labels.ts`. The
// screens that ask it convert the answers: `request.ts` and `refill.ts` in `onboarding/analysis/`, `questionnaire.ts` in
// `plan/`.
//
// How the screen with a questionnaire (the host) works with the steps:
// - `dataAnalysis` contains all stored answers. Each step reads its own part. Only `AEsg` has separate props.
// - To send the answers, the host calls the function that each step exposes, such as `submitIncome()`. An invalid step
//   shows its errors and emits `getErrors` with the names of the invalid fields. The host sends only if there are none.
// - If a step needs data from another step, the host gets it from an event and passes it as a prop.
// - With `keepAnswers`, the host gets the answers object of each step before it is shown, to store or compare it.

export type GetErrors = [errors: { $property: string }[]]

/** Called with the answers object of each step before the step is shown. See `useDraft`. */
export const keepAnswers: InjectionKey<(answers: object) => void> = Symbol('keepAnswers')

/** Error messages contain the name of the field, so each field needs a label. `isFieldVisible` is never invalid. */
type Labelled = keyof typeof questionnaireFieldLabels | 'isFieldVisible'

/** The form of a step. `passes()` shows the errors and reports the invalid fields to the host. */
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
