import { getData, path, wHttp } from '../../core/http'
import { readEach } from '../../core/read-each'
import type { Language } from '../../core/texts'
import { formatPodcast, type RawPodcast } from '../podcasts'
import type { BlogPost, ContentItem, RecommendedArticle } from './records'

const PER_PAGE = 15

async function getPage<Raw, Item>(list: string, page: number, read: (raw: Raw) => Item) {
  const query = `?per_page=${PER_PAGE}&page=${page}&order_by_desc=published_at`
  return readEach(Object.values(await getData<Raw[] | Record<string, Raw>>(list + query)), read)
}

/** Without a title there is nothing to show, without an id nothing to open. */
function readArticle<Article extends RecommendedArticle>(article: Article) {
  if (!article.id || !article.title) throw new Error(`An article without an id or a title: ${article.id}`)
  return article
}
type RawItem = BlogPost | (RawPodcast & { type: 'podcast' })

export const contentApi = {
  getContentPosts: (page: number) =>
    getPage('/api/v1/blog-posts-with-podcasts', page, (item: RawItem): ContentItem =>
      item.type === 'podcast' ? formatPodcast(item) : readArticle(item),
    ),
  getBlogPosts: (page: number) => getPage('/api/v1/blog/posts', page, readArticle<BlogPost>),
  fetchBlogpost: async (id: string) => readArticle(await getData<BlogPost>(path`/api/v1/blog/posts/${id}`)),
  async getRecommendedBlogs() {
    const list = '/api/v1/blog/recommended-blog-posts-for-watch-later'
    return readEach((await getData<RecommendedArticle[] | null>(list)) ?? [], readArticle)
  },
  /** For anybody: it carries no token. */
  signupNewsletter: (email: string, language: Language) =>
    wHttp.post('/api/v1/newsletter/signup', { email, language }, {}),
}
