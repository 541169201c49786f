import { alertController } from '@ionic/vue'
import { t, type TextKey } from '../../core/texts'

interface Question {
  header?: TextKey
  message?: TextKey
  /** The texts of the two buttons. A tap outside the dialog means `no`. */
  no: TextKey
  yes: TextKey
  /** By default the `yes` button is red, for deleting something. */
  isHarmless?: boolean
}
let asked: Promise<boolean> | undefined
/** Shows a dialog with two buttons. Returns true if the user taps `yes`. While it is open, a second call returns false. */
export function askYesNo(question: Question) {
  if (asked) return asked.then(() => false)
  asked = ask(question).finally(() => (asked = undefined))
  return asked
}
async function ask({ header, message, no, yes, isHarmless }: Question) {
  const role = isHarmless ? 'confirm' : 'destructive'
  const question = await alertController.create({
    header: header && t(header),
    message: message && t(message),
    buttons: [
      { text: t(no), role: 'cancel' },
      { text: t(yes), role },
    ],
  })
  await question.present()
  return (await question.onDidDismiss()).role === role
}
