import type { PodcastItem } from '../podcasts'

/** An article. Anything but its id and its title may be missing. */
export interface BlogPost {
  id: string | number
  /** Said in the feed that it shares with the podcasts. */
  type?: 'blog'
  /** "Investovanie | Ako začať": some begin with their category. */
  title: string
  url?: string
  category?: { name: string }
  author?: { name: string }
  authors?: Author[]
  published_at?: string
  image?: { path?: string }
  image_thumb?: string
  /** HTML, as `content` is. */
  intro?: string
  content?: string
  minutes_to_read?: number
  /** Makes it a video. */
  youtube_video_hash?: string
  yt_video_duration_in_minutes?: number
}
export interface Author {
  name: string
  image_thumb?: string
}
/** An article that the firm picked for the client. */
export type RecommendedArticle = Pick<BlogPost, 'id' | 'title' | 'category' | 'image' | 'minutes_to_read'>

/** What the feed holds: told apart by `type`. */
export type ContentItem = BlogPost | PodcastItem
