import { readEach } from '../../core/read-each'
import type { PodcastItem, RawPodcast } from './records'

/** Stands in the title of every episode, and for the series of those that have none. */
export const FIRM = 'Kelvo'
/** Series that are called by the whole of it. */
const shows = ['Kelvo radí', 'Kelvo radzi', 'Kelvo savjetuje']

function toItem(raw: RawPodcast, title: string, series: string): PodcastItem {
  const id = raw.guid.split('/')[1]
  if (!id) throw new Error(`An episode without an id: "${raw.guid}"`)
  return {
    ...raw,
    type: 'podcast',
    id,
    title,
    category: series || FIRM,
    image: raw.itunes?.image?.[0] || raw.media?.['@attributes']?.url || '',
    iframe: raw.iframe?.html,
  }
}
const split = (title: string) => title.split('|').map((part) => part.trim())

/** An episode of the feed that it shares with the articles: "Kelvo radí | Ako začať". */
export function formatPodcast(raw: RawPodcast) {
  const [first = '', second] = split(raw.title)
  return second ? toItem(raw, second, first) : toItem(raw, first, '')
}

/** An episode of the podcast channel: "27. Kelvo radí | Ako začať". */
function formatChannelPodcast(raw: RawPodcast) {
  if (!raw.title.includes(FIRM))
    throw new Error(`"${raw.title.slice(0, 40)}" is not titled "<# of podcast>. ${FIRM} <category> | <title>".`)
  const [numbered = '', title] = split(raw.title)
  const name = numbered.replace(/[\d`.,/#!$%^&*;:{}=\-_~()]/g, '').trim()
  const series = shows.includes(name) ? name : name.replace(RegExp(`^.*?${FIRM}`), '').trim()
  return toItem(
    raw,
    title || numbered,
    series.replace(/^./, (letter) => letter.toUpperCase()),
  )
}

/** Episodes whose titles don't name the firm are left out. */
export const formatPodcasts = (channel: RawPodcast[]) => readEach(channel, formatChannelPodcast)
