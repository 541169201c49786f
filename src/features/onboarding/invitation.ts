import { modalController } from '@ionic/vue'
import { escapeHtml } from '../../core/html'
import type { ScreenName } from '../../core/screen'
import type { OnboardingWelcome } from './records'

/** Plain text in which "[b]…[/b]" is bold. */
export const formatToTemplate = (text: string) => escapeHtml(text).replace(/\[([^[\]/]+)\](.*?)\[\/\1\]/gs, '<b>$2</b>')

/** Shows who has invited the newcomer. `goNextRouteName`: where the button leads, with the address's own query. */
export async function showInvitation(invitationModalTexts: OnboardingWelcome, goNextRouteName?: ScreenName) {
  const { default: component } = await import('./AGetInvitedModal.vue')
  const sheet = await modalController.create({
    component,
    componentProps: { invitationModalTexts, goNextRouteName },
    cssClass: 'sheet',
    breakpoints: [0, 1],
    initialBreakpoint: 1,
    handle: false, // the sheet has its own
    htmlAttributes: { 'aria-label': invitationModalTexts.title.replace(/\[[^\]]*\]/g, '') },
  })
  await sheet.present()
}
