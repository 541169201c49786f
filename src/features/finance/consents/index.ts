export { consentsApi, type ProfileConsents } from './api'
