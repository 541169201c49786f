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
])('the channel’s "%s"', (title, category, episode) => {
  const image = 'https://img.test/27.png'
  expect(formatPodcasts([raw(title)])).toMatchObject([{ id: '27', type: 'podcast', category, title: episode, image }])
})

test('what is titled otherwise is left out, and told', () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(formatPodcasts([raw('Reklama'), raw('1. Kelvo radí | A')])).toHaveLength(1)
  expect(told).toHaveBeenCalledOnce()
  told.mockRestore()
})

test.each([
  ['Kelvo radí | Ako začať', 'Kelvo radí', 'Ako začať'],
  ['Ako začať', 'Kelvo', 'Ako začať'],
])('the feed’s "%s"', (title, category, episode) => {
  expect(formatPodcast(raw(title))).toMatchObject({ category, title: episode })
})
