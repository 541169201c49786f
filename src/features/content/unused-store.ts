import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { logFailure } from '../../core/log'
import { PagedList } from '../../core/paged-list'
import { contentApi } from './api'
import type { BlogPost } from './records'

/**
 * Only articles.
 *
 * @deprecated Nothing uses it. The firm wants to keep it.
 */
export const useBlogsStore = defineStore('blogs', () => {
  const list = new PagedList({ load: contentApi.getBlogPosts, key: ({ id }) => id })
  const selectedCategory = ref('all')
  return {
    blogs: computed(() => list.rows),
    firstBlog: computed(() => list.rows[0]),
    blogsWithoutFirst: computed(() => list.rows.slice(1)),
    blog: (id: BlogPost['id']) => list.rows.find((post) => String(post.id) === String(id)),
    selectedCategory,
    async initBlogs() {
      await list.refresh().catch(logFailure)
      selectedCategory.value = 'all'
    },
    loadMoreBlogs: () => list.loadMore(),
  }
})
