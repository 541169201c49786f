import { wHttp } from '../../core/http'
import type { RecommendedArticle } from './records'

export const contentApi = {
  getRecommendedBlogs: () =>
    wHttp.get_auth<{ data: RecommendedArticle[] }>('/api/v1/blog/recommended-blog-posts-for-watch-later'),
}
