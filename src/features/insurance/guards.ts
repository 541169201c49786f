import type { Guard, Tap } from '../../core/screen'
import { forgetWayBack, previousPath, returnTo } from '../../core/way-back'
import { presentToast } from '../../ui/notes/toast'

/** From the menu the insurance slides in. */
export const InsuranceOnboardingAnimation: Guard = (to, from) => {
  if (from.name === 'Settings') to.meta.transition = 'slide-left'
}

/** While buying, a step draws the header itself, with how far one has come. */
export const InsuranceStepHeader: Guard = async (to) => {
  const { modeOf } = await import('./mode')
  to.meta.ownHeader = modeOf(to.query) === 'purchase'
}

/** The overview is for those who have an insurance; others are shown what it offers. */
export const InsuranceOverviewGuard: Guard = async (to, from) => {
  if (from.name === 'Settings') to.meta.transition = 'slide-left'
  const insurance = (await import('./store')).useInsuranceStore()
  if (!insurance.insuranceInfo && !(await insurance.retrieveInsuranceInfo())) {
    void presentToast('Došlo k chybe. Skúste neskôr.', 'danger')
    return { name: 'AccountsDashboard' }
  }
  return insurance.isSigned || { name: 'InsuranceOnboarding' }
}

/** A purchase or a change that is done stands behind the overview. Nobody shall go back into it. */
export const hasStepsBehind = () => Boolean(previousPath()?.startsWith('/life-insurance'))

export const leaveOverview: Tap = async (router) => {
  if (previousPath() && !hasStepsBehind()) return router.back()
  await router.replace({ name: 'Settings' })
  forgetWayBack(router)
}

export const leavePayment: Tap = (router) => returnTo(router, { name: 'InsuranceOverview' })
