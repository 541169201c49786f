import { stepBack, type Tap } from '../../../core/screen'
import { t } from '../../../core/texts'
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- a title can't wait, and this store holds little
import { useNetWorthStore } from './store'
import x from '@phosphor-icons/core/regular/x.svg?raw'
import type { ScreenRoute } from '../../../core/screen'

const list = () => import('./NWCategories.vue')
/** After a reload there is no open item. */
const beforeEnter = () => Boolean(useNetWorthStore().newAssetLiability) || { name: 'netWorth' }

/** Closes the steps for a new item. For an existing item there is one step less. */
const leave =
  (steps: number): Tap =>
  (router) =>
    router.go(useNetWorthStore().isEdit ? -steps : -steps - 1)

export default [
  {
    path: '/pfm/net-worth',
    name: 'netWorth',
    component: () => import('./NetWorth.vue'),
    meta: { title: 'Čistý majetok', back: true, tab: 'Pfm' },
  },
  {
    path: '/pfm/choose-asset-liability',
    name: 'chooseAssetLiability',
    component: () => import('./ChooseAssetLiability.vue'),
    beforeEnter,
    meta: {
      title: 'Kategória',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: stepBack() }],
    },
  },
  {
    path: '/pfm/nw-categories',
    name: 'NWCategories',
    component: list,
    beforeEnter,
    meta: {
      title: 'Kategória',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: leave(1) }],
    },
  },
  {
    path: '/pfm/nw-subcategories',
    name: 'NWSubcategories',
    component: list,
    beforeEnter,
    meta: {
      title: 'Podkategória',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: leave(2) }],
    },
  },
  {
    path: '/pfm/nw-fonds',
    name: 'NWFonds',
    component: list,
    beforeEnter,
    meta: {
      title: 'Typ fondu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: leave(3) }],
    },
  },
  {
    path: '/pfm/create-asset-liability',
    name: 'createAssetLiability',
    component: () => import('./CreateAssetLiability.vue'),
    beforeEnter,
    meta: {
      title: () => t(useNetWorthStore().newAssetLiability?.isAsset ? 'Majetok' : 'Záväzok'),
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: (router) => router.go(useNetWorthStore().nwStepsToGoBack ?? -1) }],
    },
  },
] satisfies ScreenRoute[]
