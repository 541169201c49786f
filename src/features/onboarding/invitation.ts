import { escapeHtml } from '../../core/escape-html'
import type { ScreenName } from '../../core/screen'
import type { TextKey } from '../../core/texts'
import type { OnboardingWelcome } from './records'

/** Escapes the text and shows "[b]…[/b]" in bold. */
export const formatToTemplate = (text: string) => escapeHtml(text).replace(/\[([^[\]/]+)\](.*?)\[\/\1\]/gs, '<b>$2</b>')

const client = { banner: 'Registrácia prebieha cez pozvánku', button: 'Začať investovať' } as const
const texts: Record<string, { banner: TextKey; button: TextKey }> = {
  agent: { banner: 'Registrácia cez agenta/wealth manažéra', button: 'Beriem na vedomie' },
  'agent-invitation': { banner: 'Registrácia prebieha cez pozvánku', button: 'Beriem na vedomie' },
  'agent-discount': { banner: 'Registrácia cez agenta/wealth manažéra', button: 'Otvoriť účet so zľavou' },
  client,
  affiliate: { banner: 'Registrácia prebieha cez promo odkaz', button: 'Otvoriť účet so zľavou' },
}
/** The texts for this type of invitation. Unknown types get those of a client's invitation. */
export const invitationTexts = ({ type }: OnboardingWelcome) => texts[type] ?? client

/** Shows the sender of the invitation. `goNextRouteName`: the screen after the button. It gets the same query. */
export async function showInvitation(invitationModalTexts: OnboardingWelcome, goNextRouteName?: ScreenName) {
  const { default: component } = await import('./AGetInvitedModal.vue')
  const { openSheet } = await import('../../ui/sheets/sheet')
  await openSheet(component, { invitationModalTexts, goNextRouteName })
}
