// The form fields for personal data. The screens are in `onboarding` and `profile`.
export type { PersonalDataForm } from './fields'
export { default as AAdditionalInformation } from './AAdditionalInformation.vue'
export { default as AIdentificationFields } from './AIdentificationFields.vue'
export { default as APermanentAddressFields } from './APermanentAddressFields.vue'
export { default as APersonalDataFields } from './APersonalDataFields.vue'
export { usePersonalData } from './form'
export { keepTyped, personalDataForm, personalIDToDate, type TypedData } from './refill'
export { buildPersonalDataPayload } from './request'
