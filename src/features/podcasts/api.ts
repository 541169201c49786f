import { wHttp } from '../../core/http'
import type { RawPodcast } from './records'

interface Page {
  per_page: number
  page: number
  locale?: string
}

export const podcastsApi = {
  /** Sent without the token, because the episodes are the same for all users. */
  getPodcasts: (params: Page) => wHttp.get<{ channel: { item: RawPodcast[] } }>('/api/v1/podcasts', { params }),
}
