/*
 * Plays the identity check: the outcome comes from the settings or from a person's choice on the
 * sheet. A successful one is also reported to the sandbox server before the app hears of it.
 */
import { ask } from './sheet.ts'
import { settings } from './state.ts'

const ended = (STATUS: string, REASON = '') => ({ STATUS, REASON })

/** The possible results of the check, with reasons in the client's language. */
function endings(locale: string) {
  // Slovak and Czech get the first text, and every other locale gets the English one.
  const say = (sk: string, en: string) => (['sk', 'cs'].includes(locale) ? sk : en)
  return {
    'Úspešne overené': ended('SUCCESS'),
    Zlyhalo: ended('FAILED', say('Overenie identity zlyhalo.', 'The identity check has failed.')),
    'Doklad neplatí': ended(
      'EXPIRED',
      say('Platnosť vášho preukazu totožnosti vypršala.', 'Your identity document has expired.'),
    ),
    Prerušiť: ended('CANCELLED', say('Overenie identity ste prerušili.', 'You have broken off the identity check.')),
  }
}

export const identity = {
  OnfidoWrapped: {
    async startFlow({ workflowRunId, locale }: { workflowRunId: string; locale: string }) {
      let outcome = settings().identity
      // The setting holds either the word `ask` or a finished outcome, which is returned without a
      // question.
      if (outcome === 'ask') outcome = await ask('Overenie identity', endings(locale))
      // Other outcomes reach only the app, and the server is not told.
      if (outcome.STATUS === 'SUCCESS') {
        const body = JSON.stringify({ status: 'approved' })
        await fetch(`/_sandbox/identity/${workflowRunId}`, { method: 'POST', body })
      }
      return outcome
    },
  },
}
