import { untilVisible } from '../../../../core/visible'

/** Opens the bank's page in place of the app. Some phones open it in the browser instead, while the app is still running. */
export async function openBankPage(address: string) {
  await untilVisible()
  location.assign(address)
}
