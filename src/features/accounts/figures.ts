/** A profit as the service writes it, with its sign: a loss has one already. */
export const signed = (amount: string) => (amount.includes('-') ? amount : `+${amount}`)
