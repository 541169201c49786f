export { Accounts } from './accounts'
export type * from './records'
