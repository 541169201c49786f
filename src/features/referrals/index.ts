export { useTotalDiscounts } from './queries'
