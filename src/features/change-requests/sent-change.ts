import { shallowRef } from 'vue'
import type { Router } from 'vue-router'
import type { TextKey } from '../../core/texts'
import { onSignOut } from '../../session/sign-out'
import type { ChangeRequest } from './api'
import type { ConfirmationScreen } from './guards'

/** A change that the server has received and the client must confirm with codes. */
export interface SentChange {
  /** The screen that asks for the codes. */
  screen: ConfirmationScreen
  /** Parameters that open the form again, if the app has forgotten the change. */
  form?: Record<string, string>
  request: ChangeRequest
  /** Where the codes were sent. Absent: to the client's stored e-mail address and phone number. */
  email?: string
  phone?: string
  /** The text about the SMS. {0} is the phone number. */
  text?: TextKey
  /** What the client agrees to by entering the code. Can contain bold text. */
  consent?: TextKey
  theme?: 'yellow' | 'green'
  /** The message after the confirmation. */
  registered: TextKey
  /** Checks if a confirmed change waits for approval. It may be another change. */
  isWaiting: () => Promise<boolean>
  /** Checks if this change is confirmed. Set before the first attempt. */
  isConfirmed?: () => Promise<boolean>
}

/**
 * The change that waits for its codes. Only in memory: with an address, a push could make the client confirm a change
 * that somebody else has sent.
 */
export const sentChange = shallowRef<SentChange>()
onSignOut(() => (sentChange.value = undefined))

/** Call this with the server's response to a change. Opens the screen that asks for the codes. */
export function confirmChange(router: Router, change: SentChange) {
  sentChange.value = change
  return router.push({ name: change.screen, query: change.form })
}
