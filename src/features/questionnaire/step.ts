import { type Rules, useForm } from '../../ui/form/form'

export type GetErrors = [errors: { $property: string }[]]

/** The form of a step. `passes()` shows what is wrong and tells the host which fields fail. */
export function useStepForm<F extends object>(
  answers: F,
  rules: () => Rules<F>,
  tell: (event: 'getErrors', ...errors: GetErrors) => void,
) {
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
