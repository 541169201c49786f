import { preferences } from '../../core/device'
import { ExponeaTracking } from '../../core/tracking'

/** Somebody has stopped listening, after so many seconds. */
export const endPodcastPlayback = (id: string, title: string, duration: number) =>
  ExponeaTracking.track('app_content', { type: 'podcast', title, id, duration })

/** What is being listened to, so that it is reported even when the app is closed meanwhile. */
export const currentPlayingPodcast = () => preferences.get('current_playing_podcast')
export const saveCurrentlyPlayedPodcastToPreferences = (id: string, title: string, duration: number) =>
  preferences.set('current_playing_podcast', { id, title, duration })
export const forgetPlayingPodcast = () => preferences.remove('current_playing_podcast')
