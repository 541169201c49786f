export type { ChangeRequest } from './api'
export { default as ConfirmChange } from './ConfirmChange.vue'
