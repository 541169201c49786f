export { default as AHideAnalysisModal } from './AHideAnalysisModal.vue'
export { default as AnalysisSwitch } from './AnalysisSwitch.vue'
export { default as QuickEntry } from './QuickEntry.vue'
export { default as WalletPicker } from './WalletPicker.vue'
