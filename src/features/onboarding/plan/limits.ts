/** The largest share of stocks in tenths, by the least number of years that it needs. */
const limits = [
  [11, 10],
  [10, 9],
  [7, 8],
  [6, 6],
  [5, 5],
  [4, 4],
  [2, 3],
  [1, 2],
] as const

/** `most`: what the client's answers allow. */
export const ratioLimitFor = (years: number, most: number) =>
  Math.min(limits.find(([least]) => years >= least)?.[1] ?? 0, most)
