/** The highest share of stocks (from 0 to 10) for at least so many years. */
const limits = [
  { years: 11, ratio: 10 },
  { years: 10, ratio: 9 },
  { years: 7, ratio: 8 },
  { years: 6, ratio: 6 },
  { years: 5, ratio: 5 },
  { years: 4, ratio: 4 },
  { years: 2, ratio: 3 },
  { years: 1, ratio: 2 },
]

/** The highest share of stocks for a number of years. `most`: the limit from the client's answers. */
export const ratioLimitFor = (years: number, most: number) =>
  Math.min(limits.find((limit) => years >= limit.years)?.ratio ?? 0, most)
