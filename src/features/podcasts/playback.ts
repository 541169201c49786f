import { preferences } from '../../core/device'
import { ExponeaTracking } from '../../core/tracking'

/** Somebody has stopped listening, after so many seconds. */
export const endPodcastPlayback = (id: string, title: string, duration: number) =>
  ExponeaTracking.track('app_content', { type: 'podcast', title, id, duration })

/** What is being listened to, so that it is reported even when the app is closed meanwhile. */
export const saveCurrentlyPlayedPodcastToPreferences = (id: string, title: string, duration: number) =>
  preferences.set('current_playing_podcast', { id, title, duration })

async function currentPlayingPodcast() {
  const open = await preferences.get('current_playing_podcast')
  if (open) await preferences.remove('current_playing_podcast')
  return open
}
let taken: ReturnType<typeof currentPlayingPodcast> = Promise.resolve(null)
/** Takes it off the phone: of two who ask at once, only one gets it. */
export const takePlayingPodcast = () => (taken = taken.then(currentPlayingPodcast))
