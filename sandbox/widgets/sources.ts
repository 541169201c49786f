/** The widgets' own files, as text. */
export const sources = import.meta.glob<string>('../../src/ui/**/*.vue', {
  query: '?raw',
  import: 'default',
  eager: true,
})
