import x from '@phosphor-icons/core/regular/x.svg?raw'
import { MenuAnimation, type ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/menu/settings',
    name: 'Settings',
    component: () => import('./Settings.vue'),
    beforeEnter: MenuAnimation,
    meta: { opensTo: 'everyone', title: 'Menu', tab: 'Menu' },
  },
  {
    path: '/menu/language',
    name: 'Language',
    component: () => import('./Language.vue'),
    meta: { opensTo: 'everyone', title: 'Výber jazyka', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/contact',
    name: 'Contact',
    component: () => import('./Contact.vue'),
    meta: { opensTo: 'everyone', title: 'Kontaktujte nás', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/chatbot-contact',
    name: 'ChatbotContact',
    component: () => import('./ChatbotContact.vue'),
    meta: {
      opensTo: 'guests',
      title: 'Začať konverzáciu',
      back: true,
      tab: 'Menu',
      transition: 'slide-left',
      actions: [{ icon: x, label: 'Zavrieť', tap: async () => (await import('./chat')).endDiscussion() }],
      loginButton: 'beside',
    },
  },
  {
    path: '/menu/call-contact',
    name: 'CallContact',
    component: () => import('./CallContact.vue'),
    meta: { opensTo: 'guests', title: 'Zavolajme si', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
