/**
 * Reads a prop once, when the component is created: `const text = ref(initial(() => value))`. For the first value of
 * what the user then changes, and for a prop that stays the same as long as the component exists. What follows a prop is
 * `computed`, or it would show old data.
 */
export const initial = <T>(read: () => T) => read()
