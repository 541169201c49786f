import { useRouter } from 'vue-router'
import { preferences } from '../../core/device'
import type { Guard, Place } from '../../core/screen'
import { language } from '../../core/texts'
import { browserIsAt } from '../../core/way-back'

/** Opens the deposit without an animation if the client comes from an account. */
function skipTransition(to: Place, from: Place) {
  if (from.fullPath.includes('/authed/account')) to.meta.transition = 'none'
}

/** Returns true if the user comes back to the deposit. */
const isReturn = (to: Place, from: Place) => from.name === 'QuickDepositTutorial' || browserIsAt(useRouter(), to)

/** Explains the quick deposit before the first one. The explanation is only in Slovak. */
export const QuickDepositTutorialGuard: Guard = async (to, from) => {
  const isKnown = isReturn(to, from) || (await preferences.get('QuickDepositDontShowAgain'))
  if (!isKnown && language() === 'sk') {
    const { accountNumber } = to.query
    return { name: 'QuickDepositTutorial', query: { redirect: 'true', accountNumber } }
  }
  skipTransition(to, from)
}

export const QuickDepositTutorialAnimation: Guard = (to, from) => skipTransition(to, from)
