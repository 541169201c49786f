import { getData } from '../../core/http'
import type { RecommendedArticle } from './records'

export const contentApi = {
  getRecommendedBlogs: () => getData<RecommendedArticle[]>('/api/v1/blog/recommended-blog-posts-for-watch-later'),
}
