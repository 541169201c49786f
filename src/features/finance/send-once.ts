import { isUnanswered } from '../../core/http'
import { logFailure } from '../../core/log'
import type { TextKey } from '../../core/texts'

/** What the client fills in. It remembers its first try. */
export interface Draft {
  tried?: { what: string; before?: number[] }
}
interface Order {
  /** What the new thing can be recognised by. */
  what: string
  /** Asks the service for everything that can be recognised by that. */
  findIds: () => Promise<number[]>
  send: () => Promise<unknown>
}

class InDoubt extends Error {}
/** For the `failed` of an action. */
export const wordsForDoubt = (failure: unknown): TextKey | undefined =>
  failure instanceof InDoubt ? 'Služba neodpovedá a nevieme, či je to uložené. Skúste to o chvíľu znova.' : undefined

/**
 * Creates something once, however often the client tries. After a lost response, an id that was not there before tells
 * that it was created.
 */
export async function sendOnce(draft: Draft, { what, findIds, send }: Order) {
  const found = await findIds().catch((failure) => {
    if (isUnanswered(failure)) throw failure // without a connection nothing is sent
    logFailure(failure)
    return undefined
  })
  const before = (draft.tried?.what === what && draft.tried.before) || found
  const isCreated = (ids: number[]) => ids.some((id) => !before?.includes(id))
  if (before && found && isCreated(found)) return // the last try was only slow
  draft.tried = { what, before }
  try {
    await send()
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure
    const ids = await findIds().catch(logFailure)
    if (!ids || (!before && ids.length)) throw new InDoubt('Nobody knows whether it was created.')
    if (!isCreated(ids)) throw failure
  }
}
