import { untilVisible } from '../../../../core/visible'

/**
 * Opens the bank's page in place of the app. Some phones open it in the browser instead. Then the app is still running, and
 * loads the accounts again when the client comes back.
 */
export const openBankPage = (address: string) => void untilVisible().then(() => location.assign(address))
