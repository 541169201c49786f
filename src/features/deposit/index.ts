export { default as APaymentItem } from './parts/APaymentItem.vue'
export { buildPayMeLink, hasBankingAppInstalled } from './pay-me'
export { getBankInfoDetails } from './payment-rows'
export { saveQrCode } from './qr-picture'
