import { alertController } from '@ionic/vue'
import { t, type TextKey } from '../../core/texts'

interface Question {
  header?: TextKey
  message?: TextKey
  /** The two buttons. A tap outside the question means `no`. */
  no: TextKey
  yes: TextKey
  /** True: nothing is deleted, so `yes` is not red. */
  isHarmless?: boolean
}
let asked: Promise<boolean> | undefined
/** Asks a question with two buttons, and resolves with true for `yes`. A double tap opens only one question. */
export function isGivenUp(question: Question) {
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
