export { default as AppHeaderMenu } from './AppHeaderMenu.vue'
export { connectionsQuery } from './queries'
