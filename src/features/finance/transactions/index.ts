export { default as QuickEntry } from './QuickEntry.vue'
export { useTransactionsStore } from './store'
