import type { Router } from 'vue-router'
import { preferences } from '../core/device'
import { wHttp } from '../core/http'
import { logFailure } from '../core/log'
import { type Overlay, overlayTexts } from '../core/texts'

const translationsApi = {
  /** Sent without token and language, because the response is the same for all users. */
  getTranslations: () =>
    wHttp.get<Record<string, Record<string, unknown>>>('/api/v1/translations/app', { timeout: 5000 }),
}

const countedWords = ['cardinal_remains', 'cardinal_days', 'cardinal_months', 'cardinal_years', 'cardinal_left']

/** Keys come as "KEY.APP.<catalog key>". Only real texts may replace the built-in ones. */
export function _formatTranslationData(response: Record<string, Record<string, unknown>>): Overlay {
  const isText = ([, text]: [string, unknown]) => typeof text === 'string' && text !== ''
  const entries = Object.entries(response)
    .map(([name, texts]) => [name.replace('KEY.APP.', ''), texts] as const)
    .filter(([key]) => !countedWords.includes(key))
  return Object.fromEntries(
    entries.map(([key, texts]) => [key, Object.fromEntries(Object.entries(texts ?? {}).filter(isText))]),
  ) as Overlay
}

/** Uses the server's texts that are stored on the phone, from the first screen on. */
export async function recallTranslations() {
  overlayTexts((await preferences.get('serverTexts')) ?? {})
}

/**
 * Loads the server's texts. They are shown from the next screen on, so that no text changes while the user reads it.
 */
export async function syncTranslations(router: Router) {
  try {
    const texts = _formatTranslationData(await translationsApi.getTranslations())
    const known = await preferences.get('serverTexts')
    if (JSON.stringify(known) === JSON.stringify(texts)) return
    await preferences.set('serverTexts', texts)
    if (!known) return overlayTexts(texts) // a new phone
    const stop = router.afterEach(() => {
      overlayTexts(texts)
      stop()
    })
  } catch (failure) {
    logFailure(failure)
  }
}
