// Creates wallets, and the cash payments that the client enters by hand.
export { default as QuickEntry } from './QuickEntry.vue'
export { default as WalletPicker } from './WalletPicker.vue'
