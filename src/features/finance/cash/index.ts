export { default as QuickEntry } from './QuickEntry.vue'
