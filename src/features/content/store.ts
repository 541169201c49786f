import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { logFailure } from '../../core/log'
import { PagedList } from '../../core/paged-list'
import type { PodcastItem } from '../podcasts'
import { contentApi } from './api'
import type { BlogPost, ContentItem } from './records'

/** An article and an episode may have the same id. */
const keyOf = ({ type, id }: ContentItem) => `${type === 'podcast' ? type : 'blog'} ${id}`

/** What the firm publishes, newest first. It comes page by page. */
function useFeed<Item extends ContentItem>(load: (page: number) => Promise<Item[]>) {
  const list = new PagedList({ load, key: keyOf })
  return {
    list,
    rows: computed(() => list.rows),
    withoutFirst: computed(() => list.rows.slice(1)),
    find: (key: string) => list.rows.find((item) => keyOf(item) === key),
    /** What is known stays when it fails. */
    init: () => list.refresh().catch(logFailure),
    loadMore: () => list.loadMore(),
    loadNew: () => list.loadNew(),
  }
}

/** Articles and podcasts in one list. */
export const useContentStore = defineStore('content', () => {
  const feed = useFeed(contentApi.getContentPosts)
  return {
    allContent: feed.rows,
    contentWithoutFirst: feed.withoutFirst,
    content: (id: BlogPost['id']) => feed.find(`blog ${id}`) as BlogPost | undefined,
    podcast: (id: PodcastItem['id']) => feed.find(`podcast ${id}`) as PodcastItem | undefined,
    isComplete: computed(() => feed.list.isComplete),
    /** What is shown of it, empty for all. The choice outlives a reload. */
    selectedCategory: ref<'' | 'blogs' | 'videos' | 'podcasts' | 'bookmarks'>(''),
    initContent: feed.init,
    loadMoreContent: feed.loadMore,
    /** What was published since the feed was loaded. */
    loadNewContent: feed.loadNew,
  }
})

/** The articles alone. */
export const useBlogsStore = defineStore('blogs', () => {
  const feed = useFeed(contentApi.getBlogPosts)
  const selectedCategory = ref('all')
  return {
    blogs: feed.rows,
    firstBlog: computed(() => feed.rows.value[0]),
    blogsWithoutFirst: feed.withoutFirst,
    blog: (id: BlogPost['id']) => feed.find(`blog ${id}`),
    selectedCategory,
    async initBlogs() {
      await feed.init()
      selectedCategory.value = 'all'
    },
    loadMoreBlogs: feed.loadMore,
  }
})
