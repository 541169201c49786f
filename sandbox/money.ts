import seed from './seed.json' with { type: 'json' }

export type Currency = 'EUR' | 'CZK' | 'HUF' | 'PLN' | 'USD'
export const signs: Record<Currency, string> = { EUR: '€', CZK: 'Kč', HUF: 'Ft', PLN: 'zł', USD: '$' }

/** Rounds half a cent up, even though 0.285 * 100 is 28.499999999999996. */
export function round(value: number, decimals = 2) {
  const shifted = Number((Math.abs(value) * 10 ** decimals).toPrecision(15))
  return (Math.sign(value) * Math.round(shifted)) / 10 ** decimals || 0
}
export const sum = (amounts: number[]) => round(amounts.reduce((total, amount) => total + amount, 0))

export const convert = (amount: number, from: Currency, to: Currency) =>
  round((amount / seed.rates_per_euro[from]) * seed.rates_per_euro[to])

/** "8 778,50 €" */
export function formatted(amount: number, currency: Currency, decimals = 2) {
  const [whole, cents] = amount.toFixed(decimals).split('.')
  return `${whole!.replace(/\B(?=(\d{3})+$)/g, ' ')}${cents ? `,${cents}` : ''} ${signs[currency]}`
}
