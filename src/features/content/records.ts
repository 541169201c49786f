import type { PodcastItem } from '../podcasts'

/** An article. Only the id and the title are always present. */
export interface BlogPost {
  id: string | number
  /** Only in the list of articles and podcasts. */
  type?: 'blog'
  /** Some titles start with the category: "Investovanie | Ako začať". */
  title: string
  url?: string
  category?: { name: string }
  author?: { name: string }
  authors?: Author[]
  published_at?: string
  image?: { path?: string }
  image_thumb?: string
  /** HTML, like `content`. */
  intro?: string
  content?: string
  minutes_to_read?: number
  /** Present if the article is a video. */
  youtube_video_hash?: string
  yt_video_duration_in_minutes?: number
}
export interface Author {
  name: string
  image_thumb?: string
}
/** An article that the firm recommends to the client. */
export type RecommendedArticle = Pick<BlogPost, 'id' | 'title' | 'category' | 'image' | 'minutes_to_read'>

/** An item in the list of articles and podcasts. Use `type` to know which one it is. */
export type ContentItem = BlogPost | PodcastItem
