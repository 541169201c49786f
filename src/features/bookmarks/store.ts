import { defineStore } from 'pinia'
import { preferences } from '../../core/device'

/** An article or a podcast. */
interface Item {
  id: string | number
}
/** `data`: the whole item as JSON, so that the list works without a request. */
export interface Bookmark {
  data: string
  type: 'blog' | 'podcast'
  id: string | number
}
interface Marked {
  data: Item
  type: Bookmark['type']
}

const isOf = (bookmark: Bookmark, id: Bookmark['id'], type: Bookmark['type']) =>
  String(bookmark.id) === String(id) && bookmark.type === type

/** The favourites, newest first. They belong to the phone, so they are kept after a sign-out. */
export const useBookmarksStore = defineStore('bookmarks', {
  state: () => ({ bookmarks: [] as Bookmark[], isRead: false }),

  getters: {
    bookmark:
      ({ bookmarks }) =>
      (id: Bookmark['id'], type: Bookmark['type']) =>
        bookmarks.find((bookmark) => isOf(bookmark, id, type)),
  },

  actions: {
    /** Loads the stored bookmarks. Only the first call reads them from the phone. */
    async init() {
      const kept = this.isRead ? null : await preferences.get('bookmarks')
      if (this.isRead) return
      this.bookmarks = kept ?? []
      this.isRead = true
    },

    markBookmark({ data, type }: Marked) {
      return this.change((bookmarks) => [{ data: JSON.stringify(data), type, id: data.id }, ...bookmarks])
    },
    unmarkBookmark({ data: { id }, type }: Marked) {
      return this.change((bookmarks) => bookmarks.filter((bookmark) => !isOf(bookmark, id, type)))
    },
    async change(edit: (bookmarks: Bookmark[]) => Bookmark[]) {
      await this.init()
      this.bookmarks = edit(this.bookmarks)
      await preferences.set('bookmarks', this.bookmarks)
    },
  },
})
