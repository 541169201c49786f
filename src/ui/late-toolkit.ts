// The toolkit's parts that no first screen needs. Import this file with `import()`, so that the start stays small.
export { loadingController, toastController } from '@ionic/vue'
