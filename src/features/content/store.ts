import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { logFailure } from '../../core/log'
import { PagedList } from '../../core/paged-list'
import type { PodcastItem } from '../podcasts'
import { contentApi } from './api'
import type { BlogPost, ContentItem } from './records'

/** Contains the type, because an article and an episode can have the same id. */
const keyOf = ({ type, id }: ContentItem) => `${type === 'podcast' ? type : 'blog'} ${id}`

/** A list that loads page by page, newest first. */
function useFeed<Item extends ContentItem>(load: (page: number) => Promise<Item[]>) {
  const list = new PagedList({ load, key: keyOf })
  return {
    list,
    rows: computed(() => list.rows),
    withoutFirst: computed(() => list.rows.slice(1)),
    find: (key: string) => list.rows.find((item) => keyOf(item) === key),
    /** If this fails, the old list stays. */
    init: () => list.refresh().catch(logFailure),
    loadMore: () => list.loadMore(),
    /** If this fails, the old list stays. */
    loadNew: () => list.loadNew().catch(logFailure),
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
    /** The filter. Empty for all items. It does not change when the list loads again. */
    selectedCategory: ref<'' | 'blogs' | 'videos' | 'podcasts' | 'bookmarks'>(''),
    isOld: () => feed.list.isOld(),
    initContent: feed.init,
    loadMoreContent: feed.loadMore,
    /** Loads items that were published after the list was loaded. */
    loadNewContent: feed.loadNew,
  }
})

/** Only articles. */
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
