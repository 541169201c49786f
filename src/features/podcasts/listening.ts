import { t } from '../../core/texts'
import { playedPercent } from './history'
import type { PodcastItem } from './records'

/** Formats as "07:12" or "65:30". */
export function formatSeconds(seconds?: number) {
  const whole = Math.ceil(seconds || 0)
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}
/** Reads "7:12" or "1:05:30". */
export const secondsOf = (time: string) => time.split(':').reduce((seconds, part) => seconds * 60 + Number(part), 0)

const BYTES_PER_SECOND = 32_000
/** For example "18:24". Estimated from the file size if missing. Empty if unknown. */
export function lengthOf({ itunes, enclosure }: PodcastItem) {
  const bytes = Number(enclosure?.['@attributes']?.length ?? 0)
  return itunes?.duration || (bytes ? formatSeconds(Math.round(bytes / BYTES_PER_SECOND)) : '')
}

/** "Dĺžka 18 min", "Ostáva 11 min", "Pozreté", or empty if the length is unknown. */
export function listeningState(podcast: PodcastItem) {
  const heard = playedPercent(podcast.id)
  if (heard === 100) return t('Pozreté')
  const length = lengthOf(podcast)
  if (!length) return ''
  const minutes = secondsOf(length) / 60
  const left = heard && Math.round(minutes * (1 - heard / 100))
  return `${left ? t('Ostáva') : t('Dĺžka')} ${left || Math.round(minutes)}\u00A0${t('min')}`
}

/** For screen readers. Contains the title, because a list has many play buttons. */
export const playLabel = ({ title }: PodcastItem, plays: boolean) =>
  `${plays ? t('Pozastaviť') : t('Prehrať')}: ${title}`
