export { mayAskForAdvice } from './advice'
export { default as AFinanceHealthModal } from './AFinanceHealthModal.vue'
export { consentsApi, type ProfileConsents } from './api'
