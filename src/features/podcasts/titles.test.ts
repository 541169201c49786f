import { expect, test, vi } from 'vitest'
import type { RawPodcast } from './records'
import { formatPodcast, formatPodcasts } from './titles'

const raw = (title: string): RawPodcast => ({
  guid: 'kelvo/27',
  title,
  link: '',
  pubDate: '',
  description: '',
  enclosure: { '@attributes': { url: '', type: '', length: '' } },
  itunes: { image: [] },
  media: { '@attributes': { url: 'https://img.test/27.png' } },
  iframe: { html: '<iframe></iframe>' },
})

test.each([
  ['27. Kelvo radí | Ako začať', 'Kelvo radí', 'Ako začať'],
  ['3. Kelvo rozhovory | Hosť', 'Rozhovory', 'Hosť'],
  ['3. Kelvo | Hosť', 'Kelvo', 'Hosť'],
  ['3. Kelvo špeciál', 'Špeciál', '3. Kelvo špeciál'],
  ['3. Rozhovory | Hosť Kelvo', 'Rozhovory', 'Hosť Kelvo'],
])('the title "%s" in the podcast channel', (title, category, episode) => {
  const image = 'https://img.test/27.png'
  expect(formatPodcasts([raw(title)])).toMatchObject([{ id: '27', type: 'podcast', category, title: episode, image }])
})

test('an episode with one picture, which the feed does not send as a list', () => {
  const image = 'https://img.test/own.png'
  expect(formatPodcast({ ...raw('Ako začať'), itunes: { image } })).toMatchObject({ image })
})

test('episodes of other firms and records without an id are left out and logged', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const unreadable = { ...raw('2. Kelvo radí | B'), guid: undefined } as unknown as RawPodcast
  expect(formatPodcasts([raw('Reklama'), unreadable, raw('1. Kelvo radí | A')])).toHaveLength(1)
  expect(logged).toHaveBeenCalledTimes(2)
  logged.mockRestore()
})

test.each([
  ['Kelvo radí | Ako začať', 'Kelvo radí', 'Ako začať'],
  ['Ako začať', 'Kelvo', 'Ako začať'],
])('the title "%s" in the list of articles and podcasts', (title, category, episode) => {
  expect(formatPodcast(raw(title))).toMatchObject({ category, title: episode })
})
