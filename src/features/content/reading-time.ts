import { ExponeaTracking } from '../../core/tracking'
import type { BlogPost } from './records'

/** After how many seconds an article counts as read, and a video as watched. */
const LEAST = { blog: 15, video: 60 }

/** Reports how long the user has read or watched: at the end of the video, or when the user leaves. */
export function useReadingTime({ id, title, youtube_video_hash }: BlogPost) {
  const type = youtube_video_hash ? 'video' : 'blog'
  let start = type === 'blog' ? Date.now() : undefined
  let isTold = false

  function tell(counts: (seconds: number) => boolean) {
    const duration = start ? Math.floor((Date.now() - start) / 1000) : 0
    if (isTold || !counts(duration)) return
    isTold = true
    void ExponeaTracking.track('app_content', { type, id, title, duration })
  }
  return {
    playing: () => void (start ??= Date.now()),
    ended: () => tell((seconds) => seconds >= LEAST[type]),
    left: () => tell((seconds) => seconds > LEAST[type]),
  }
}
