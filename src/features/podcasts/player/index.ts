export { default as AudioPlayerBottomMenu } from './AudioPlayerBottomMenu.vue'
export { default as AudioPlayerCore } from './AudioPlayerCore.vue'
