import { dayjs } from '../../core/dates'
import { preferences } from '../../core/device'
import { logFailure } from '../../core/log'
import { ExponeaTracking } from '../../core/tracking'
import { isCovered } from '../../ui/sheets/back-button'
import { openSheet } from '../../ui/sheets/sheet'

const REVIEW_MODAL_TIME_RESTRAINS = {
  /** In days, since the first start or since the last prompt. */
  DISPLAY_AFTER_INSTALLATION: 30,
  TIME_DELAY_AFTER_APP_START: 30_000,
  /** The prompt is not shown again after it was shown more often than this. */
  MAX_TIMES_DISPLAYED: 3,
}

interface PromptState {
  /** A date in local time, "YYYY-MM-DD". */
  date: string
  numberOfDisplays: number
  alreadySubmited: boolean
}
const remember = (state: Omit<PromptState, 'date'>) =>
  preferences.set('app_review_modal', { date: dayjs().format('YYYY-MM-DD'), ...state })

const isDue = ({ date, numberOfDisplays, alreadySubmited }: PromptState) =>
  !alreadySubmited &&
  numberOfDisplays <= REVIEW_MODAL_TIME_RESTRAINS.MAX_TIMES_DISPLAYED &&
  dayjs().diff(date, 'day') >= REVIEW_MODAL_TIME_RESTRAINS.DISPLAY_AFTER_INSTALLATION

/** Don't interrupt an invitation, an onboarding or a deposit. */
const skipReviewModalBasedOnCurrentRoute = () =>
  /invite-friends|onboarding|quick-deposit/.test(location.href) && !location.href.includes('onboarding-slider')

/** Asks from time to time if the client is satisfied, but never at the first start. */
export async function openReviewModal() {
  try {
    const state = await preferences.read('app_review_modal')
    if (!state) return await remember({ numberOfDisplays: 0, alreadySubmited: false })
    if (isDue(state))
      setTimeout(() => ask(state).catch(logFailure), REVIEW_MODAL_TIME_RESTRAINS.TIME_DELAY_AFTER_APP_START)
  } catch (failure) {
    logFailure(failure)
  }
}

async function ask({ numberOfDisplays, alreadySubmited }: PromptState) {
  if (skipReviewModalBasedOnCurrentRoute() || isCovered()) return
  await askForReview()
  await remember({ numberOfDisplays: numberOfDisplays + 1, alreadySubmited })
}

export async function askForReview() {
  const { default: component } = await import('./AReviewModal.vue')
  await openSheet(component, {}, false)
}
export async function askForFeedback() {
  const { default: component } = await import('./AReviewModalFeedback.vue')
  await openSheet(component)
}

/** Stores the answer. After it there are no more prompts. */
export async function answer(sentiment: 'positive' | 'negative', feedback?: string) {
  await remember({ numberOfDisplays: 4, alreadySubmited: true }).catch(logFailure)
  if (await ExponeaTracking.isTrackingAllowed()) await ExponeaTracking.track('app_review', { sentiment, feedback })
}
