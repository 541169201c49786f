import { nextTick } from 'vue'
import { type Message, t, tMessage } from '../../core/texts'
import { presentToast } from '../notes/toast'

/** Adds the names of the fields that failed, each once, in the order of the errors. */
export function getErrors(errors: { $property: string }[], names: string[]) {
  for (const { $property } of errors) if (!names.includes($property)) names.push($property)
}

/** Inputs that show an error carry the class "error", as soon as the page is drawn anew. */
export async function scrollToInvalidField() {
  await nextTick()
  const sheet = [...document.querySelectorAll('ion-modal:not(.overlay-hidden)')].at(-1)
  ;(sheet ?? document).querySelector('.error')?.scrollIntoView({ behavior: 'smooth' }) // what lies behind a sheet rests
}

/** Says that the form can't go on and names the first two fields to look at. */
export function toastInvalidFields(names: string[], labels: Record<string, Message>) {
  const fields = names.slice(0, 2).map((name) => tMessage(labels[name] ?? { text: name }))
  const text = [t('Došlo k chybe. Skontrolujte prosím formulár.'), t('Problematické polia:'), fields.join(', ')]
  return presentToast({ text: text.join(' ') }, 'danger')
}
