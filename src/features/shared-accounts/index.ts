export { default as AppHeaderMenu } from './AppHeaderMenu.vue'
