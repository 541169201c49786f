import type { Guard, Place } from '../../core/screen'
import { preferences } from '../../core/device'
import { language } from '../../core/texts'

/** From an account the deposit is simply there. */
function skipTransition(to: Place, from: Place) {
  if (from.fullPath.includes('/authed/account')) to.meta.transition = 'none'
}

/** Explains the quick deposit before the first one. The explanation exists in Slovak only. */
export const QuickDepositTutorialGuard: Guard = async (to, from) => {
  const isKnown = from.name === 'QuickDepositTutorial' || (await preferences.get('QuickDepositDontShowAgain'))
  if (!isKnown && language() === 'sk') {
    const { accountNumber } = to.query
    return { name: 'QuickDepositTutorial', query: { redirect: 'true', accountNumber } }
  }
  skipTransition(to, from)
}

export const QuickDepositTutorialAnimation: Guard = (to, from) => skipTransition(to, from)
