import { logFailure } from '../../core/log'
import type { PodcastItem, RawPodcast } from './records'

/** Stands in the title of every episode, and for the series of those that have none. */
export const FIRM = 'Kelvo'
/** Series that are called by the whole of it. */
const shows = ['Kelvo radí', 'Kelvo radzi', 'Kelvo savjetuje']

const toItem = (raw: RawPodcast, title: string, series: string): PodcastItem => ({
  ...raw,
  type: 'podcast',
  id: raw.guid.split('/')[1]!,
  title,
  category: series || FIRM,
  image: raw.itunes.image[0] ?? raw.media['@attributes'].url ?? '',
  iframe: raw.iframe.html,
})
const split = (title: string) => title.split('|').map((part) => part.trim())

/** An episode of the feed that it shares with the articles: "Kelvo radí | Ako začať". */
export function formatPodcast(raw: RawPodcast) {
  const [first = '', second] = split(raw.title)
  return second ? toItem(raw, second, first) : toItem(raw, first, '')
}

/** Episodes of the podcast channel: "27. Kelvo radí | Ako začať". What is titled otherwise is none of ours. */
export function formatPodcasts(channel: RawPodcast[]) {
  return channel.flatMap((raw) => {
    if (!raw.title.includes(FIRM)) {
      logFailure(`"${raw.title.slice(0, 40)}" is not titled "<# of podcast>. ${FIRM} <category> | <title>".`)
      return []
    }
    const [numbered = '', title] = split(raw.title)
    const name = numbered.replace(/[\d`.,/#!$%^&*;:{}=\-_~()]/g, '').trim()
    const series = shows.includes(name) ? name : name.slice(name.indexOf(FIRM) + FIRM.length).trim()
    return toItem(
      raw,
      title || numbered,
      series.replace(/^./, (letter) => letter.toUpperCase()),
    )
  })
}
