// Proves that names are type-checked: each line below an `@ts-expect-error` must fail to compile.
import { h } from 'vue'
import type { Router } from 'vue-router'
import { WEmitter } from '../src/core/bus'
import { pageStorage, preferences } from '../src/core/device'
import { type Guard, emitEvent } from '../src/core/screen'
import { t, tMessage } from '../src/core/texts'
import { useStepForm } from '../src/features/questionnaire/step'
import QvfRadioBinaryInput from '../src/ui/form/QvfRadioBinaryInput.vue'
import QvfRadioGroup from '../src/ui/form/QvfRadioGroup.vue'
import { loader } from '../src/ui/loading/loader'

export function screens(router: Router) {
  void router.push({ name: 'Login' })
  // @ts-expect-error: mistyped
  void router.push({ name: 'Logn' })
  // @ts-expect-error: mistyped
  void router.replace({ name: 'Logn', query: { a: '1' } })
  // @ts-expect-error: mistyped
  return router.currentRoute.value.name === 'Logn'
}
// @ts-expect-error: mistyped
export const guard: Guard = () => ({ name: 'Logn' })

export function events() {
  WEmitter.eventBus.emit('hideNewTag', 'notification_7')
  // @ts-expect-error: mistyped
  WEmitter.eventBus.emit('hideNewTags', 'notification_7')
  // @ts-expect-error: mistyped
  WEmitter.eventBus.emit('hideNewTag', 7)
  // @ts-expect-error: mistyped
  WEmitter.eventBus.on('hideNewTag', (tag: number) => tag)
  // @ts-expect-error: mistyped
  return emitEvent('goBak')
}

export async function keys() {
  await preferences.set('cache_account_1', {})
  // @ts-expect-error: mistyped
  await preferences.set('cache_acount_1', {})
  // @ts-expect-error: mistyped
  await preferences.set('lastAuthed', '7')
  // @ts-expect-error: mistyped
  pageStorage.remove('scrollPositon')
}

export function texts() {
  t('Pokračovať')
  // @ts-expect-error: mistyped
  t('Pokračovat')
  tMessage({ text: 'A finished text' })
  // @ts-expect-error: a finished text needs { text }
  tMessage('A finished text')
  // @ts-expect-error: mistyped
  loader.startLoading('Nacitavanie...')
  h(QvfRadioGroup, { header: 'Vyberte pohlavie', options: ['Muž', 'Žena'] })
  // @ts-expect-error: mistyped
  h(QvfRadioGroup, { header: 'Vyberte pohlavie', options: ['Muž', 'Zena'] })
  // @ts-expect-error: mistyped
  h(QvfRadioGroup, { header: 'Vyberte pohlavi', options: ['Muž', 'Žena'] })
  // @ts-expect-error: mistyped
  h(QvfRadioBinaryInput, { inputValue: {} as any, yesOption: 'Ano' })
  const nothing = () => ({})
  // @ts-expect-error: this field has no label that an error message could show
  useStepForm({ pensionAge: 0 }, nothing, nothing)
}
