/** For tests of rules: the keys of those that a value breaks. */
export const broken = (rules: object, value: unknown) =>
  Object.entries(rules)
    .filter(([, rule]) => !rule(value))
    .map(([key]) => key)
    .join()
