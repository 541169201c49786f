/** For tests of rules: the keys of those that a value breaks. A field without rules takes anything. */
export const broken = (rules: object | undefined, value: unknown) =>
  Object.entries(rules ?? {})
    .filter(([, rule]) => !rule(value))
    .map(([key]) => key)
    .join()
