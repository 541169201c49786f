import { preferences } from '../../core/device'
import { ExponeaTracking } from '../../core/tracking'
import { queue } from '../../core/wait'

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
const inTurn = queue()
/** Reads and deletes the stored episode. If called twice at the same time, only the first call gets it. */
export const takePlayingPodcast = () => inTurn(currentPlayingPodcast)
