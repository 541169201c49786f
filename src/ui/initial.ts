/**
 * Reads a prop once, when the component is created: `const text = ref(initial(() => value))`. For the first value of
 * what the user then changes, and for a prop that stays the same as long as the component exists. For a value
 * that must change with a prop, use `computed`.
 */
export const initial = <T>(read: () => T) => read()
