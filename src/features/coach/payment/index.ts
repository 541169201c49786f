// Changes, splits or deletes one payment from the coach's lists.
export { withEdits } from './edits'
export { usePaymentStore } from './store'
