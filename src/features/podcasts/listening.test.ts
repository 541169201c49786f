// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { keepPodcastTime } from './history'
import { formatSeconds, lengthOf, listeningState } from './listening'
import type { PodcastItem } from './records'

const episode = (duration?: string, length = '') =>
  ({
    id: '31',
    itunes: { duration, image: [] },
    enclosure: { '@attributes': { url: '', type: '', length } },
  }) as unknown as PodcastItem

test.each([
  [undefined, '00:00'],
  [NaN, '00:00'],
  [0.2, '00:01'],
  [59.5, '01:00'],
  [6000, '100:00'],
])('%s seconds are shown as %s', (seconds, text) => expect(formatSeconds(seconds)).toBe(text))

test('the length of an episode is estimated from the size of its file if it is missing', () =>
  expect(lengthOf(episode(undefined, '28800000'))).toBe('15:00'))

test.each([
  [0, '1:05:30', 'Dĺžka 66\u00A0min'],
  [40, '30:00', 'Ostáva 18\u00A0min'],
  [99, '30:00', 'Dĺžka 30\u00A0min'], // less than half a minute is left
  [100, '30:00', 'Pozreté'],
])('after hearing %s per cent of %s: %s', (heard, duration, text) => {
  keepPodcastTime('31', heard)
  expect(listeningState(episode(duration))).toBe(text)
})
