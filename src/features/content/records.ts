import type { PodcastItem } from '../podcasts'

/** An article that the firm picked for the client. */
export interface RecommendedArticle {
  id: string
  title: string
  image: { path: string }
  minutes_to_read: number
  category?: { name: string }
}

/** An article as the service sends it. */
export interface BlogPost {
  id: string | number
  /** Said in the feed that it shares with the podcasts. */
  type?: 'blog'
  /** "Investovanie | Ako začať": some begin with their category. */
  title: string
  url: string
  category?: { name: string }
  author?: { name: string }
  authors?: Author[]
  published_at: string
  image: { path: string }
  image_thumb: string
  /** HTML, as `content` is. */
  intro?: string
  content: string
  minutes_to_read: number
  /** Makes it a video. */
  youtube_video_hash?: string
  yt_video_duration_in_minutes?: number
}
export interface Author {
  name: string
  image_thumb: string
}

/** What the feed holds: told apart by `type`. */
export type ContentItem = BlogPost | PodcastItem
