// The firm also wants to keep the pictures that no screen shows, such as the arrows.
const pictures = import.meta.glob<string>('./pictures/*.svg', {
  eager: true,
  query: '?url&no-inline',
  import: 'default',
})

/** The address of a category's picture. Unknown names get the picture for "no category". */
export const getIconUrl = (name?: string) =>
  pictures[`./pictures/${name}.svg`] ?? pictures['./pictures/NoCategory.svg']!
