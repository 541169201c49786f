export const wait = (milliseconds: number) => new Promise<void>((end) => setTimeout(end, milliseconds))
