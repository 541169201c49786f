/** The colour of something that has grown, shrunk or stayed, on the money ground. */
export const trendColor = (change = 0) => `var(--k-${change > 0 ? 'gain' : change < 0 ? 'loss' : 'money-text-2'})`
