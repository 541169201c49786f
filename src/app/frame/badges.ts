export const badges = { notification: '' as number | '' }
