import x from '@phosphor-icons/core/regular/x.svg?raw'
import { MenuAnimation, type ScreenRoute, type Tap } from '../../core/screen'

/** The chat widget ends the discussion, unless it has. */
const endDiscussion: Tap = () => {
  const messages = document.getElementById('coworkers-chat-container')?.textContent
  if (!messages?.includes('Používateľ ukončil diskusiu.')) window.dispatchEvent(new Event('ew-end-discussion'))
}

export default [
  {
    path: '/menu/settings',
    name: 'Settings',
    component: () => import('./Settings.vue'),
    beforeEnter: MenuAnimation,
    meta: { title: 'Menu', tab: 'Menu' },
  },
  {
    path: '/menu/language',
    name: 'Language',
    component: () => import('./Language.vue'),
    meta: { title: 'Výber jazyka', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/contact',
    name: 'Contact',
    component: () => import('./Contact.vue'),
    meta: { title: 'Kontaktujte nás', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/chatbot-contact',
    name: 'ChatbotContact',
    component: () => import('./ChatbotContact.vue'),
    meta: {
      title: 'Začať konverzáciu',
      back: true,
      tab: 'Menu',
      transition: 'slide-left',
      actions: [{ icon: x, label: 'Zavrieť', tap: endDiscussion }],
    },
  },
  {
    path: '/menu/call-contact',
    name: 'CallContact',
    component: () => import('./CallContact.vue'),
    meta: { title: 'Zavolajme si', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
