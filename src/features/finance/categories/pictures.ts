const pictures = import.meta.glob<string>('./pictures/*.svg', {
  eager: true,
  query: '?url&no-inline',
  import: 'default',
})

/** The address of a picture of the finance screens; of "no category" when there is none of that name. */
export const getIconUrl = (name?: string) =>
  pictures[`./pictures/${name}.svg`] ?? pictures['./pictures/NoCategory.svg']!
