import { logFailure } from '../../core/log'
import { useContentStore } from '../content'
import { usePodcastsStore } from '../podcasts'

/** Lists that stay loaded while the app runs, by the `navigate` of a push. */
const lists: Partial<Record<string, () => Promise<unknown>>> = {
  guest_content: () => useContentStore().loadNewContent(),
  guest_podcasts: () => usePodcastsStore().refreshPodcasts(),
}
const wait = (milliseconds: number) => new Promise((end) => setTimeout(end, milliseconds))

/** Loads what a push may announce before its list opens. With a slow connection the list opens first. */
export const loadNews = (navigate: string) => Promise.race([lists[navigate]?.().catch(logFailure), wait(1000)])
