import { alertController } from '@ionic/vue'
import { t, type TextKey } from '../../core/texts'

interface Question {
  header?: TextKey
  message?: TextKey
  /** The two buttons. Whoever taps beside the question means `no`. */
  no: TextKey
  yes: TextKey
  /** Nothing is lost for good: `yes` is not red. */
  isHarmless?: boolean
}
let asked: Promise<boolean> | undefined
/** Asks before something is given up for good. Whoever has tapped twice is asked once. */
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
