import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { logFailure } from '../../core/log'
import { PagedList } from '../../core/paged-list'
import type { PodcastItem } from '../podcasts'
import { contentApi } from './api'
import type { BlogPost, ContentItem } from './records'

/** Contains the type, because an article and an episode can have the same id. */
const keyOf = ({ type, id }: ContentItem) => `${type === 'podcast' ? type : 'blog'} ${id}`

/** Articles and podcasts in one list, newest first. If a load fails, the old list stays. */
export const useContentStore = defineStore('content', () => {
  const list = new PagedList({ load: contentApi.getContentPosts, key: keyOf })
  const find = (key: string) => list.rows.find((item) => keyOf(item) === key)
  return {
    allContent: computed(() => list.rows),
    /** @deprecated Nothing uses it. The firm wants to keep it. */
    contentWithoutFirst: computed(() => list.rows.slice(1)),
    content: (id: BlogPost['id']) => find(`blog ${id}`) as BlogPost | undefined,
    podcast: (id: PodcastItem['id']) => find(`podcast ${id}`) as PodcastItem | undefined,
    isComplete: computed(() => list.isComplete),
    /** The filter. Empty for all items. It does not change when the list loads again. */
    selectedCategory: ref<'' | 'blogs' | 'videos' | 'podcasts' | 'bookmarks'>(''),
    isOld: () => list.isOld(),
    hasFailed: () => list.hasFailed,
    initContent: () => list.refresh().catch(logFailure),
    loadMoreContent: () => list.loadMore(),
    /** Loads items that were published after the list was loaded. */
    loadNewContent: () => list.loadNew().catch(logFailure),
  }
})
