import { ask } from './sheet.ts'
import { settings } from './state.ts'

export const identity = {
  OnfidoWrapped: {
    async startFlow({ workflowRunId }: { workflowRunId: string }) {
      let outcome = settings().identity
      if (outcome === 'ask')
        outcome = await ask('Overenie identity', {
          'Úspešne overené': { STATUS: 'SUCCESS', REASON: '' },
          Zlyhalo: { STATUS: 'FAILED', REASON: 'Overenie identity zlyhalo.' },
        })
      if (outcome.STATUS === 'SUCCESS') {
        const body = JSON.stringify({ status: 'approved' })
        await fetch(`/_sandbox/identity/${workflowRunId}`, { method: 'POST', body })
      }
      return outcome
    },
  },
}
