export type { ChangeRequest } from './api'
export { confirmChange, type SentChange } from './sent-change'
