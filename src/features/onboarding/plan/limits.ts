/** The highest share of stocks (from 0 to 10), by the number of years that it needs. */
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

/** The highest share of stocks for a number of years. `most`: the limit from the client's answers. */
export const ratioLimitFor = (years: number, most: number) =>
  Math.min(limits.find(([least]) => years >= least)?.[1] ?? 0, most)
