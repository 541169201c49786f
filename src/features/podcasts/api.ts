import { wHttp } from '../../core/http'
import type { RawPodcast } from './records'

interface Page {
  per_page: number
  page: number
  locale?: string
}

export const podcastsApi = {
  /** The channel is the same for everybody: no token goes along. */
  getPodcasts: (params: Page) => wHttp.get<{ channel: { item: RawPodcast[] } }>('/api/v1/podcasts', { params }),
}
