/** The colour of a value that has grown, fallen or not changed, on the dark background of amounts. */
export const trendColor = (change = 0) => `var(--k-${change > 0 ? 'gain' : change < 0 ? 'loss' : 'money-text-2'})`
