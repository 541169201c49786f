/** The banking apps that support payment links: URL scheme on iOS, package name on Android. */
export const SUPPORTED_BANKING_APPS = {
  tatra: { ios: 'tatrabankamobapp://', android: 'sk.tb.ib.tatraandroid' },
  slsp: { ios: 'sk.slsp.george://', android: 'sk.slsp.georgego' },
  vub_banking: { ios: 'withvub://', android: 'sk.vub.banking' },
  vub: { ios: 'vubmb://', android: 'sk.vub.mobile' },
  csob: { ios: 'csobsbsk://', android: 'com.zentity.sbank.csobsk' },
}
