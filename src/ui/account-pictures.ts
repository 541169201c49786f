const files = import.meta.glob<string>('./art/accounts/*.svg', { eager: true, import: 'default' })
const defaultPicture = files['./art/accounts/longterm_investment.svg']!

/** The picture for a type of account. */
export const accIcon = (type?: string | null) => files[`./art/accounts/${type}.svg`] ?? defaultPicture
