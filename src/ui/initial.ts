/**
 * Reads a prop once, when the component is created: `const text = ref(initial(() => value))`. Use it if the user
 * changes the value afterwards, or if the prop never changes. For a value that must change with a prop, use `computed`.
 */
export const initial = <T>(read: () => T) => read()
