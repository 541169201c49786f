import { ref } from 'vue'
import type { TextKey } from '../../core/texts'
import { askYesNo } from '../../ui/sheets/question'
import type { PodcastItem } from './records'
import { usePodcastsStore } from './store'

/** The only audio element in the app. It exists while an episode is in the player. */
export const podcastPlayer = () => document.querySelector<HTMLAudioElement>('#podcastPlayer')
/** The length of the current episode in seconds. 0 until it is loaded. */
export const soundLength = ref(0)

/** Moves the sound to this second. */
export function seek(seconds: number) {
  if (soundLength.value) podcastPlayer()!.currentTime = Math.min(Math.max(seconds, 0), soundLength.value)
}

/** Plays or pauses an episode. Asks for confirmation if another one is in the player. */
export async function togglePodcast(
  podcast: PodcastItem,
  question: { message?: TextKey; header?: TextKey; yes: TextKey },
) {
  const podcasts = usePodcastsStore()
  const current = podcasts.playingPodcast
  const isAnother = current !== null && current.id !== podcast.id
  if (isAnother && !(await askYesNo({ no: 'Zrušiť', isHarmless: true, ...question }))) return
  const plays = current?.id !== podcast.id || !podcasts.isPodcastPlaying
  await podcasts.launchedPodcast({ newPodcast: podcast, currentTime: podcastPlayer()?.currentTime })
  podcasts.isPodcastPlaying = plays
}
