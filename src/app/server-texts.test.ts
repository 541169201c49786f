import { expect, test } from 'vitest'
import { _formatTranslationData } from './server-texts'

test('the texts of the server replace those of the app, unless they are empty or no texts', () => {
  const answer = {
    'KEY.APP.Opakovať': { en: 'Once more', sk: '', hu: 7, cs: null },
    'KEY.APP.KEY.APP.x': { sk: 'x' },
    'KEY.APP.cardinal_days': { sk: 'dni' },
  }
  expect(_formatTranslationData(answer)).toEqual({ Opakovať: { en: 'Once more' }, 'KEY.APP.x': { sk: 'x' } })
})
