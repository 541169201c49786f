import { escapeHtml } from '../../core/escape-html'
import type { ScreenName } from '../../core/screen'
import { openSheet } from '../../ui/sheets/sheet'
import type { OnboardingWelcome } from './records'

/** Plain text in which "[b]…[/b]" is bold. */
export const formatToTemplate = (text: string) => escapeHtml(text).replace(/\[([^[\]/]+)\](.*?)\[\/\1\]/gs, '<b>$2</b>')

/** Shows who has invited the newcomer. `goNextRouteName`: where the button leads, with the address's own query. */
export async function showInvitation(invitationModalTexts: OnboardingWelcome, goNextRouteName?: ScreenName) {
  const { default: component } = await import('./AGetInvitedModal.vue')
  await openSheet(component, { invitationModalTexts, goNextRouteName })
}
