/** Formats an IBAN in groups of four: "SK17 9999 0000 …". */
export const formatIBAN = (text = '') =>
  text
    .replace(/[^\dA-Z]/g, '')
    .replace(/.{4}/g, '$& ')
    .trim()
