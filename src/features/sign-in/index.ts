export { default as PinCover } from './PinCover.vue'
