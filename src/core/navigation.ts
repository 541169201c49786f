import type { Router } from 'vue-router'
import type { Place } from './screen'

let latest: Place

export const followNavigations = (router: Router) => router.beforeEach((to) => void (latest = to))

/**
 * In a guard, after an `await`: true if the client has opened another screen meanwhile. Then return true, because the
 * router would still follow a redirect, and would undo a step back after `false`.
 */
export const isReplaced = (to: Place) => to !== latest
