import { reactive } from 'vue'
import { onSignOut } from './sign-out'

/** The typed values. The key consists of the form's name, its position in the history and the stored values. */
const drafts = new Map<string, object>()
export const forgetDrafts = () => drafts.clear()
onSignOut(forgetDrafts)

/**
 * Returns a form with the stored values. If the user comes back from the next screen, the form has the typed values,
 * unless the stored values have changed.
 */
export function useDraft<F extends object>(name: string, stored: F) {
  const { position, forward } = history.state
  const place = [name, position, JSON.stringify(stored)].join(' ')
  const form = reactive(stored) as F
  if (forward) Object.assign(form, drafts.get(place))
  drafts.set(place, form)
  return form
}
