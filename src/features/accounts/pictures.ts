const files = import.meta.glob<string>('./art/*.svg', { eager: true, import: 'default' })
const usual = files['./art/longterm_investment.svg']!

/** The picture of a kind of account. */
export const accIcon = (type?: string | null) => files[`./art/${type}.svg`] ?? usual
