export { default as QuickEntry } from './QuickEntry.vue'
export { default as WalletPicker } from './WalletPicker.vue'
