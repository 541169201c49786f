const files = import.meta.glob<string>('./art/accounts/*.svg', { eager: true, import: 'default' })
const usual = files['./art/accounts/longterm_investment.svg']!

/** The picture of a kind of account. */
export const accIcon = (type?: string | null) => files[`./art/accounts/${type}.svg`] ?? usual
