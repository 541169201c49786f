/** Adds a plus to a formatted profit. A loss already has a minus. */
export const signed = (amount: string) => (amount.includes('-') ? amount : `+${amount}`)

/** "5.5 %", or "-" if the server sends no return for the account. */
export const percentText = (rate?: number | null) => (typeof rate === 'number' ? `${rate} %` : '-')
