export { MenuAnimation } from './guards'
