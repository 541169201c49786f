/** The source code of the widgets. */
export const sources = import.meta.glob<string>('../../src/ui/**/*.vue', {
  query: '?raw',
  import: 'default',
  eager: true,
})
