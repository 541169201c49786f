export { openBankPage } from './bank-page'
