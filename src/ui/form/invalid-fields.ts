import { nextTick } from 'vue'
import { type Message, t, tMessage } from '../../core/texts'
import { giveFocus } from '../focus'
import { loader } from '../loading/loader'
import { presentToast } from '../notes/toast'
import { openSheets } from '../sheets/back-button'

/** Adds the names of the fields that failed, each once, in the order of the errors. */
export function getErrors(errors: { $property: string }[], names: string[]) {
  for (const { $property } of errors) if (!names.includes($property)) names.push($property)
}

/**
 * Scrolls to the first invalid field and gives it the focus. Inputs that show an error have the class "error", as soon
 * as the page is rendered again.
 */
export async function scrollToInvalidField() {
  await nextTick()
  const form = [...document.querySelectorAll(openSheets)].at(-1) ?? document // the open sheet
  form.querySelector('.error')?.scrollIntoView({ behavior: 'smooth' })
  const control = [...form.querySelectorAll<HTMLElement>('.error, .invalid')].map(controlOf).find(Boolean)
  void loader.unlocked().then(() => giveFocus(control))
}
function controlOf(wrong: HTMLElement) {
  if (wrong.matches('button, ion-checkbox')) return wrong
  return wrong.querySelector<HTMLElement>('.control, input, textarea') ?? wrong.querySelector<HTMLElement>('button')
}

/** Shows a toast that the form can't be sent, with the names of the first two invalid fields. */
export function toastInvalidFields(names: string[], labels: Record<string, Message>) {
  const fields = names.slice(0, 2).map((name) => tMessage(labels[name] ?? { text: name }))
  const text = [t('Došlo k chybe. Skontrolujte prosím formulár.'), t('Problematické polia:'), fields.join(', ')]
  return presentToast({ text: text.join(' ') }, 'danger')
}
