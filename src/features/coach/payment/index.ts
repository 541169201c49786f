// Changes, splits or deletes one payment from the coach's lists.
export { usePaymentStore } from './store'
