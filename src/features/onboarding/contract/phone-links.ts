/** Cuts a text at its phone numbers, written "[+421 2 000 000 01](tel:+421200000001)": every second piece is one. */
export const cutAtPhones = (text: string) => text.split(/\[(\+\d{1,3}(?: \d{1,4})+)\]\(tel:\+\d+\)/)

export const dialling = (phone: string) => `tel:${phone.replaceAll(' ', '')}`
