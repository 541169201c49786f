import type { Guard, Tap } from '../../core/screen'
import { previousPath, returnTo } from '../../core/way-back'
import { presentToast } from '../../ui/notes/toast'

/** From the menu the insurance slides in. */
export const InsuranceOnboardingAnimation: Guard = (to, from) => {
  if (from.name === 'Settings') to.meta.transition = 'slide-left'
}

/** A step begins with what is known of the insurance. While buying, it draws the header itself. */
export const InsuranceStepGuard: Guard = async (to, from) => {
  const { modeOf } = await import('./mode')
  to.meta.ownHeader = modeOf(to.query) === 'purchase'
  if (await load()) return true
  return from.path.startsWith('/life-insurance/') ? false : { name: 'AccountsDashboard' }
}

/** Resolves with nothing if the insurance can't be loaded. */
async function load() {
  const insurance = (await import('./store')).useInsuranceStore()
  try {
    await insurance.ready()
    return insurance
  } catch {
    void presentToast('Došlo k chybe. Skúste neskôr.', 'danger')
  }
}

/** The overview is for those who have an insurance; others are shown what it offers. */
export const InsuranceOverviewGuard: Guard = async (to, from) => {
  if (from.name === 'Settings') to.meta.transition = 'slide-left'
  const insurance = await load()
  if (!insurance) return { name: 'AccountsDashboard' }
  return insurance.isSigned || { name: 'InsuranceOnboarding' }
}

/** After a purchase or a change there is no way back into its steps. */
export const leaveOverview: Tap = (router) => (previousPath() ? router.back() : router.replace({ name: 'Settings' }))

export const leavePayment: Tap = (router) => returnTo(router, { name: 'InsuranceOverview' })
