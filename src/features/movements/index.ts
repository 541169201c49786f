export { movementsApi } from './api'
