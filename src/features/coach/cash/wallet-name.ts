/** The first unused name for a new wallet: "Hotovosť", "Hotovosť 2" … */
export function uniqueCashAccount(names: string[], base: string) {
  const numbered = Array.from({ length: 98 }, (_, i) => `${base} ${i + 2}`)
  return [base, ...numbered].find((name) => !names.includes(name)) ?? base
}
