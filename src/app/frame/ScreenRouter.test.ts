// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { h } from 'vue'
import { createRouter, createWebHashHistory, type Router, useRouter } from 'vue-router'
import { beforeEach, expect, it } from 'vitest'
import { followNavigations } from '../../core/navigation'
import { hideWhile } from '../../core/visible'
import { guardWayBack, returnTo, stepsBack } from '../../core/way-back'
import { askPin, isPinAsked } from '../../session/lock'
import { useUserStore } from '../../session/user'
import ScreenRouter from './ScreenRouter.vue'

const component = { template: '' }
const paths = ['/home', '/list', '/form', '/next', '/article']
const router = createRouter({ history: createWebHashHistory(), routes: paths.map((path) => ({ path, component })) })
followNavigations(router)
guardWayBack(router)
const isAt = (path: string) => expect.poll(() => router.currentRoute.value.path).toBe(path)

let ofForm: Router
function Form() {
  ofForm = useRouter()
}
const App = ({ isFormOpen }: { isFormOpen: boolean }) => isFormOpen && h(ScreenRouter, () => h({ render: Form }))
const app = mount(App, { props: { isFormOpen: false }, global: { plugins: [createPinia(), router] } })
const user = useUserStore()
hideWhile(() => isPinAsked(router.currentRoute.value))
const settled = () => new Promise((arrived) => setTimeout(arrived, 50)) // a step back takes a moment
beforeEach(async () => {
  user.$patch({ JWT: 'token', userPin: '1234', authedViaPinOrBio: true })
  for (const path of paths.slice(0, 3)) await router.push(path)
  await app.setProps({ isFormOpen: true })
})

const ways: [string, () => unknown, to: string][] = [
  ['push', () => ofForm.push('/next'), '/next'],
  ['replace', () => ofForm.replace('/next'), '/next'],
  ['back', () => ofForm.back(), '/list'],
  ['go', () => ofForm.go(-2), '/home'],
  ['returnTo', () => returnTo(ofForm, '/list'), '/list'],
  ['stepsBack', () => stepsBack(ofForm, 2, '/next'), '/home'],
]
it.each(ways)('%s leads on from an open screen, but not after the client has left it', async (_, leadOn, to) => {
  await leadOn()
  await isAt(to)

  await router.push('/article')
  await app.setProps({ isFormOpen: false })
  await leadOn()
  await settled()
  await isAt('/article')
})

it.each(ways)('%s leads on from a locked screen after the PIN, also after a push to it', async (_, leadOn, to) => {
  user.lock()
  const hasLedOn = leadOn()
  await router.push('/form')
  await settled()
  await isAt('/form')
  user.authedViaPinOrBio = true
  await hasLedOn
  await isAt(to)
})

it('an open screen leads on after a sign-out has closed the PIN', async () => {
  user.lock()
  void askPin({ opensScreen: true })
  user.$patch({ JWT: '' })
  await ofForm.push('/next')
  await isAt('/next')
})
