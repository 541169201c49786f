import { preferences } from '../../core/device'
import { ExponeaTracking } from '../../core/tracking'

/** Reports how many seconds the user has listened to an episode. */
export const endPodcastPlayback = (id: string, title: string, duration: number) =>
  ExponeaTracking.track('app_content', { type: 'podcast', title, id, duration })

/** Stores the current episode, so that it can be reported even if the app is closed during playback. */
export const saveCurrentlyPlayedPodcastToPreferences = (id: string, title: string, duration: number) =>
  preferences.set('current_playing_podcast', { id, title, duration })

async function currentPlayingPodcast() {
  const open = await preferences.get('current_playing_podcast')
  if (open) await preferences.remove('current_playing_podcast')
  return open
}
let taken: ReturnType<typeof currentPlayingPodcast> = Promise.resolve(null)
/** Reads and deletes the stored episode. If called twice at the same time, only the first call gets it. */
export const takePlayingPodcast = () => (taken = taken.then(currentPlayingPodcast))
