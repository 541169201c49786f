import { reactive } from 'vue'
import { onSignOut } from './sign-out'

/** What was typed, by the form's name and its place in the history. */
const drafts = new Map<string, object>()
export const forgetDrafts = () => drafts.clear()
onSignOut(forgetDrafts)

/**
 * A form that begins with what is stored. Who comes back to it, from the screen that it led to or from the PIN screen,
 * finds what they had typed.
 */
export function useDraft<F extends object>(name: string, stored: F) {
  const { position, forward, replaced } = history.state
  const place = `${name} ${position}`
  const form = reactive(((forward || replaced) && drafts.get(place)) || { ...stored }) as F
  drafts.set(place, form)
  return form
}
