import type { Guard } from '../../core/screen'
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
