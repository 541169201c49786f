/** For tests: the names of the rules that a value breaks. A field without rules accepts every value. */
export const broken = (rules: object | undefined, value: unknown) =>
  Object.entries(rules ?? {})
    .filter(([, rule]) => !rule(value))
    .map(([key]) => key)
    .join()
