import { useAnswer } from '../../core/query'
import { language } from '../../core/texts'
import { contentApi } from './api'

export const useRecommendedArticles = () =>
  useAnswer(() => ({ queryKey: ['recommendedBlogPosts', language()], queryFn: contentApi.getRecommendedBlogs }))
