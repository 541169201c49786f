import type { Routes } from '../routes.ts'
import { financesOf } from './ledger.ts'

interface Consents {
  account_consent: boolean
  advice_consent: boolean
  salt_consent: boolean
}

/** What the client allows with their payments. */
export const consents: Routes = {
  'A GET /api/v1/profile/consents': ({ person }): Consents => {
    const [account_consent, advice_consent, salt_consent] = financesOf(person).consents.map(Boolean)
    return { account_consent: account_consent!, advice_consent: advice_consent!, salt_consent: salt_consent! }
  },
}
