export { withEdits } from './edits'
export { usePaymentStore } from './store'
