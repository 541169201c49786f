// A client (the host) shows their accounts to another one (the guest).
export { default as AppHeaderMenu } from './AppHeaderMenu.vue'
export { connectionsQuery } from './queries'
