import { wHttp } from '../../core/http'
import { type FeedList, listOf, type RawPodcast } from './records'

interface Page {
  per_page: number
  page: number
  locale?: string
}

export const podcastsApi = {
  /** Sent without the token, because the episodes are the same for all users. */
  async getPodcasts(params: Page) {
    const { channel } = await wHttp.get<{ channel: { item?: FeedList<RawPodcast> } }>('/api/v1/podcasts', { params })
    return listOf(channel.item)
  },
}
