/** The colour of a value that has grown, fallen or not changed, on the dark background of amounts. */
export const trendColor = (change?: number | null) =>
  `var(--k-${!change ? 'money-text-2' : change > 0 ? 'gain' : 'loss'})`
