/*
 * Mounts the widget page as a small Vue app, in the language and text size that `wanted` holds.
 */
import '@capacitor/core' // must be first: Ionic asks it for the platform
import '@fontsource-variable/bricolage-grotesque/opsz.css'
import '../../src/app/style.css'
import { IonicVue } from '@ionic/vue'
import { createApp } from 'vue'
import type { Language } from '../../src/core/languages'
import { setLanguage } from '../../src/core/texts'
import { createMemoryHistory, createRouter } from 'vue-router'
import Widgets from './Widgets.vue'
import { wanted } from './wanted'

// Awaited, so that the language is set before the first render.
await setLanguage(wanted.lang as Language)
document.documentElement.lang = wanted.lang
document.documentElement.style.fontSize = `${wanted.text}%`
/**
 * Kept in memory, so navigation does not change the browser's address.
 */
const router = createRouter({
  history: createMemoryHistory(),
  routes: [{ path: '/:any*', name: 'Content', component: Widgets }],
})
createApp(Widgets).use(IonicVue, { mode: 'ios' }).use(router).mount('#app')
