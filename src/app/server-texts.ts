import type { Router } from 'vue-router'
import { preferences } from '../core/device'
import { wHttp } from '../core/http'
import { logFailure } from '../core/log'
import { type Overlay, overlayTexts } from '../core/texts'

const translationsApi = {
  /** Neither token nor language: the answer is the same for everybody. */
  getTranslations: () =>
    wHttp.get<Record<string, Record<string, unknown>>>('/api/v1/translations/app', { timeout: 5000 }),
}

const countedWords = ['cardinal_remains', 'cardinal_days', 'cardinal_months', 'cardinal_years']

/** Keys come as "KEY.APP.<catalog key>". Only real texts may replace the built-in ones. */
export function _formatTranslationData(answer: Record<string, Record<string, unknown>>): Overlay {
  const isText = ([, text]: [string, unknown]) => typeof text === 'string' && text !== ''
  const entries = Object.entries(answer)
    .map(([name, texts]) => [name.replace('KEY.APP.', ''), texts] as const)
    .filter(([key]) => !countedWords.includes(key))
  return Object.fromEntries(
    entries.map(([key, texts]) => [key, Object.fromEntries(Object.entries(texts ?? {}).filter(isText))]),
  ) as Overlay
}

/** What the server changed stands from the first screen on: the phone remembers it. */
export async function recallTranslations() {
  overlayTexts((await preferences.get('serverTexts')) ?? {})
}

/** What the server has changed since comes with the next screen: no text changes while it is being read. */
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
