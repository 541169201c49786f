import question from '@phosphor-icons/core/regular/question.svg?raw'
import { preferences } from '../../core/device'
import type { Guard, ScreenRoute } from '../../core/screen'

/** Skips the explanation if the client has turned it off. */
const InviteTutorialGuard: Guard = async () =>
  (await preferences.get('InviteFriendsDontShowAgain')) ? { name: 'InviteFriends' } : true

export default [
  {
    path: '/authed/sales',
    name: 'Sales',
    component: () => import('./Sales.vue'),
    meta: { title: 'Zľavy a poplatky', back: true, tab: 'Menu', transition: 'slide-left', sharedView: true },
  },
  {
    path: '/menu/authed/gift-cards-redeem',
    name: 'GiftCardsRedeem',
    component: () => import('./GiftCardsRedeem.vue'),
    meta: {
      title: 'Darčekové kódy',
      back: true,
      tab: 'Menu',
      transition: 'slide-left',
      actions: [
        {
          icon: question,
          label: 'Vysvetlenie',
          info: {
            title: 'Darčekové kódy',
            text: 'Dostali ste darčekovú poukážku v určitej finančnej hodnote alebo poukážku na zľavu? Zadajte kód do príslušného políčka, vyberte účet, na ktorý kód pripíšeme a uplatnite si svoju odmenu. Do pár dní uvidíte prostriedky/zľavu na svojom účte. Ako získať poukážku sa dozviete nižšie.',
            button: 'yellow',
            picture: () => import('../../ui/art/gift.svg'),
          },
        },
      ],
    },
  },
  {
    path: '/authed/fullscreen/invite-friends',
    name: 'InviteFriends',
    component: () => import('./InviteFriends.vue'),
    meta: {
      title: 'Odoslať pozvánku',
      back: true,
      smallTitle: true,
      tab: 'Menu',
      transition: 'slide-left',
      actions: [{ icon: question, label: 'Vysvetlenie', tap: (router) => router.push({ name: 'Sales' }) }],
    },
  },
  {
    path: '/authed/fullscreen/invite-friends-tutorial',
    name: 'InviteFriendsTutorial',
    component: () => import('./InviteFriendsTutorial.vue'),
    beforeEnter: InviteTutorialGuard,
    meta: { title: 'Ako pozvať priateľov', back: true, smallTitle: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/authed/fullscreen/invite-friends-success',
    name: 'InviteFriendsSuccess',
    component: () => import('./InviteFriendsSuccess.vue'),
    meta: { title: 'Pozvánka odoslaná', back: true, smallTitle: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
