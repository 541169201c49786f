// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { h } from 'vue'
import { createRouter, createWebHashHistory, type Router, useRouter } from 'vue-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { guardWayBack, returnTo, stepsBack } from '../../core/way-back'
import ScreenRouter from './ScreenRouter.vue'

const component = { template: '' }
const paths = ['/home', '/list', '/form', '/next', '/article']
const router = createRouter({ history: createWebHashHistory(), routes: paths.map((path) => ({ path, component })) })
guardWayBack(router)
const isAt = (path: string) => vi.waitFor(() => expect(router.currentRoute.value.path).toBe(path))

let ofForm: Router
function Form() {
  ofForm = useRouter()
}
const App = ({ isFormOpen }: { isFormOpen: boolean }) => isFormOpen && h(ScreenRouter, () => h({ render: Form }))
const app = mount(App, { props: { isFormOpen: false }, global: { plugins: [router] } })
beforeEach(async () => {
  for (const path of paths.slice(0, 3)) await router.push(path)
  await app.setProps({ isFormOpen: true })
})

it.each<[string, () => unknown, to: string]>([
  ['push', () => ofForm.push('/next'), '/next'],
  ['replace', () => ofForm.replace('/next'), '/next'],
  ['back', () => ofForm.back(), '/list'],
  ['go', () => ofForm.go(-2), '/home'],
  ['returnTo', () => returnTo(ofForm, '/list'), '/list'],
  ['stepsBack', () => stepsBack(ofForm, 2, '/next'), '/home'],
])('%s leads on from an open screen, and does nothing after the client has left it', async (_, leadOn, to) => {
  await leadOn()
  await isAt(to)

  await router.push('/article')
  await app.setProps({ isFormOpen: false })
  await leadOn()
  await new Promise((arrived) => setTimeout(arrived, 50)) // a step back takes a moment
  await isAt('/article')
})
