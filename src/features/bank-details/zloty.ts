import type { TextKey } from '../../core/texts'

/** Polish portfolios are in zloty and have their own payment references. */
export const isZlotyPortfolio = (type?: string | null) =>
  ['zloty_portfolio', 'zloty_bond_portfolio'].includes(type ?? '')

/** Deposits in zloty are matched by their reference. It must contain only the number of the portfolio. */
export const referenceHint = (type?: string | null): TextKey =>
  isZlotyPortfolio(type)
    ? 'Prosíme, aby ste v prípade Zlotého portfólia a Zlotého dlhopisového portfólia do referencie platby umiestnili iba 6 alfanumerických znakov označujúcich číslo vášho portfólia bez akýchkoľvek ďalších poznámok.'
    : 'Prosíme o umiestnenie iba 10 znakov v referencii platby, čo sú 10 číslic označujúcich číslo portfolia, bez akýchkoľvek ďalších poznámok.'
