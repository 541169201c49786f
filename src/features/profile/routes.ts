import type { ScreenRoute } from '../../core/screen'
import { returnTo } from '../../core/way-back'

export default [
  {
    path: '/authed/password-change',
    name: 'PasswordChange',
    component: () => import('./PasswordChange.vue'),
    meta: { title: 'Zmena hesla', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/authed/documents',
    name: 'Documents',
    component: () => import('./Documents.vue'),
    meta: { title: 'Dokumenty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/authed/personal-data-change',
    name: 'PersonalDataChange',
    component: () => import('./PersonalDataChange.vue'),
    meta: { title: 'Zmena osobných údajov', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/verification',
    name: 'Verification',
    component: () => import('./Verification.vue'),
    meta: {
      title: 'Overenie',
      back: (router) => returnTo(router, { name: 'Settings' }),
      tab: 'Menu',
      transition: 'slide-left',
    },
  },
  {
    path: '/onboarding/verify-bank',
    name: 'VerifyBank',
    component: () => import('./VerifyBank.vue'),
    meta: { opensTo: 'guests', back: true, tab: 'Account', loginButton: false },
  },
  {
    path: '/menu/authed/delete-account',
    name: 'DeleteAccount',
    component: () => import('./DeleteAccount.vue'),
    meta: { title: 'Zrušiť účet', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
