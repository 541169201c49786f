import { escapeHtml } from '../../core/escape-html'
import type { ScreenName } from '../../core/screen'
import { openSheet } from '../../ui/sheets/sheet'
import type { OnboardingWelcome } from './records'

/** Escapes the text and shows "[b]…[/b]" in bold. */
export const formatToTemplate = (text: string) => escapeHtml(text).replace(/\[([^[\]/]+)\](.*?)\[\/\1\]/gs, '<b>$2</b>')

/** Shows the sender of the invitation. `goNextRouteName`: the screen after the button. It gets the same query. */
export async function showInvitation(invitationModalTexts: OnboardingWelcome, goNextRouteName?: ScreenName) {
  const { default: component } = await import('./AGetInvitedModal.vue')
  await openSheet(component, { invitationModalTexts, goNextRouteName })
}
