/** Formats "a1b2c3d4e5f6" as "a1b2-c3d4-e5f6". */
export const formatGiftCode = (typed: string) => typed.replace(/[^a-z\d]/gi, '').replace(/.{4}(?=.)/g, '$&-')
