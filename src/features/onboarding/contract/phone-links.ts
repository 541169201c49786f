/** Splits a text at phone numbers such as "[+421 2 000 000 01](tel:+421200000001)". Every second part is a number. */
export const cutAtPhones = (text: string) => text.split(/\[(\+\d{1,3}(?: \d{1,4})+)\]\(tel:\+\d+\)/)

export const dialling = (phone: string) => `tel:${phone.replaceAll(' ', '')}`
