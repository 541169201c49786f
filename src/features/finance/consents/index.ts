export { mayAskForAdvice } from './advice'
export { default as AFinanceHealthModal } from './AFinanceHealthModal.vue'
export { adviceConsent, coachDocuments } from './documents'
export { consentsApi } from './api'
