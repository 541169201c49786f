/** Adds a plus to a formatted profit. A loss already has a minus. */
export const signed = (amount: string) => (amount.includes('-') ? amount : `+${amount}`)
