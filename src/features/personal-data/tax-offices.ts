import names from './tax-offices.txt?raw'

/** The offices of the Polish tax administration, by their official names: the chosen one is sent as it stands here. */
export const polishTaxOffices = names.trim().split('\n')
