export type * from './records'
export { verificationApi } from './api'
