export type * from './records'
export { useVerificationStatus } from './queries'
