import names from './tax-offices.txt?raw'

/** The official names of the Polish tax offices. They are sent unchanged. */
export const polishTaxOffices = names.trim().split('\n')
