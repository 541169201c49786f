import { getData, path, wHttp } from '../../core/http'
import type { Language } from '../../core/texts'
import type { RawPodcast } from '../podcasts'
import type { BlogPost, RecommendedArticle } from './records'

const PER_PAGE = 15

async function getPage<T>(list: string, page: number) {
  const query = `?per_page=${PER_PAGE}&page=${page}&order_by_desc=published_at`
  return Object.values(await getData<T[] | Record<string, T>>(list + query))
}

export const contentApi = {
  getContentPosts: (page: number) =>
    getPage<BlogPost | (RawPodcast & { type: 'podcast' })>('/api/v1/blog-posts-with-podcasts', page),
  getBlogPosts: (page: number) => getPage<BlogPost>('/api/v1/blog/posts', page),
  fetchBlogpost: (id: string) => getData<BlogPost>(path`/api/v1/blog/posts/${id}`),
  getRecommendedBlogs: () => getData<RecommendedArticle[]>('/api/v1/blog/recommended-blog-posts-for-watch-later'),
  /** For anybody: it carries no token. */
  signupNewsletter: (email: string, language: Language) =>
    wHttp.post('/api/v1/newsletter/signup', { email, language }, {}),
}
