import { defineAsyncComponent } from 'vue'
import type { ScreenRoute } from '../../core/screen'

const AFavoritesToggle = defineAsyncComponent(() => import('./AFavoritesToggle.vue'))
const BookmarkButton = defineAsyncComponent(async () => (await import('../bookmarks')).BookmarkButton)
const ShareButton = defineAsyncComponent(() => import('../../ui/buttons/ShareButton.vue'))

export default [
  {
    path: '/guest/content',
    name: 'Content',
    component: () => import('./Content.vue'),
    meta: { opensTo: 'everyone', title: 'Obsah', tab: 'Content', buttons: [AFavoritesToggle] },
  },
  {
    path: '/guest/news/:id',
    name: 'BlogDetail',
    component: () => import('./BlogDetail.vue'),
    meta: {
      opensTo: 'everyone',
      back: true,
      reading: true,
      buttons: [ShareButton, BookmarkButton],
      tab: 'Content',
      hideMenu: true,
      sharedView: true,
      loginButton: false,
    },
  },
  {
    path: '/guest/podcasts',
    name: 'Podcasts',
    component: () => import('./Podcasts.vue'),
    meta: { opensTo: 'everyone', title: 'Podcasty', tab: 'Podcasts', buttons: [AFavoritesToggle] },
  },
  {
    path: '/guest/podcasts/:id',
    name: 'PodcastDetail',
    component: () => import('./PodcastDetail.vue'),
    meta: {
      opensTo: 'everyone',
      back: true,
      reading: true,
      buttons: [ShareButton, BookmarkButton],
      tab: 'Podcasts',
      hideMenu: true,
      loginButton: false,
    },
  },
  {
    path: '/guest/demo',
    name: 'Demo',
    component: () => import('./Demo.vue'),
    meta: { opensTo: 'everyone', title: 'Demo účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/newsletter',
    name: 'Newsletter',
    component: () => import('./Newsletter.vue'),
    meta: { opensTo: 'everyone', title: 'Newsletter', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
