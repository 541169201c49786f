import { defineAsyncComponent } from 'vue'
import { type Tap } from '../../core/screen'
import { WEmitter } from '../../core/bus'
import type { ScreenRoute } from '../../core/screen'

const component = () => import('../../ui/EmptyPage.vue')
const AFavoritesToggle = defineAsyncComponent(() => import('./AFavoritesToggle.vue'))
const BookmarkButton = defineAsyncComponent(async () => (await import('../bookmarks')).BookmarkButton)
const ShareButton = defineAsyncComponent(() => import('../../ui/buttons/ShareButton.vue'))

/** Back from one article to another, the first one is loaded again. */
const backFromArticle: Tap = (router) => {
  router.back()
  setTimeout(() => {
    if (router.currentRoute.value.path.includes('/news/')) WEmitter.eventBus.emit('refreshBlog')
  })
}

export default [
  {
    path: '/guest/content',
    name: 'Content',
    component: () => import('./Content.vue'),
    meta: { title: 'Obsah', tab: 'Content', buttons: [AFavoritesToggle] },
  },
  {
    path: '/guest/news/:id',
    name: 'BlogDetail',
    component,
    meta: {
      back: backFromArticle,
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
    meta: { title: 'Podcasty', tab: 'Podcasts', buttons: [AFavoritesToggle] },
  },
  {
    path: '/guest/podcasts/:id',
    name: 'PodcastDetail',
    component: () => import('./PodcastDetail.vue'),
    meta: {
      back: backFromArticle,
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
    component,
    meta: { title: 'Demo účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/newsletter',
    name: 'Newsletter',
    component,
    meta: { title: 'Newsletter', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
