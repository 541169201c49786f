import { logFailure } from '../../core/log'
import { wait } from '../../core/wait'
import { useContentStore } from '../content'
import { usePodcastsStore } from '../podcasts'

/** Functions that update a loaded list, by the `navigate` of a notification. */
const lists: Partial<Record<string, () => Promise<unknown>>> = {
  guest_content: () => useContentStore().loadNewContent(),
  guest_podcasts: () => usePodcastsStore().refreshPodcasts(),
}

/** Updates a list before a notification opens it, but waits one second at most. */
export const loadNews = (navigate: string) => Promise.race([lists[navigate]?.().catch(logFailure), wait(1000)])
