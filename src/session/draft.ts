import { reactive } from 'vue'
import { onSignOut } from './sign-out'

/** What was typed, by the form's name, its place in the history, and what it began with. */
const drafts = new Map<string, object>()
export const forgetDrafts = () => drafts.clear()
onSignOut(forgetDrafts)

/**
 * A form that holds what is stored. Who comes back to it from the screen that it led to finds what they had typed, unless
 * something else is stored by then.
 */
export function useDraft<F extends object>(name: string, stored: F) {
  const { position, forward } = history.state
  const place = [name, position, JSON.stringify(stored)].join(' ')
  const form = reactive(stored) as F
  if (forward) Object.assign(form, drafts.get(place))
  drafts.set(place, form)
  return form
}
