import { useAnswer } from '../../core/query'
import { language } from '../../core/texts'
import { contentApi } from './api'

export const useArticle = (id: string) =>
  useAnswer(() => ({ queryKey: ['blogPost', id, language()], queryFn: () => contentApi.fetchBlogpost(id) }))

export const useRecommendedArticles = () =>
  useAnswer(() => ({ queryKey: ['recommendedBlogPosts', language()], queryFn: contentApi.getRecommendedBlogs }))
