import { defineStore } from 'pinia'
import { preferences } from '../../core/device'

/** An article or a podcast, of which only this is asked here. */
interface Item {
  id: string | number
}
/** `data`: the whole item as JSON, so that it can be listed without a call. */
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

/** What one wants to find again, newest first. It belongs to the phone and stays after a sign-out. */
export const useBookmarksStore = defineStore('bookmarks', {
  state: () => ({ bookmarks: [] as Bookmark[], isRead: false }),

  getters: {
    bookmark:
      ({ bookmarks }) =>
      (id: Bookmark['id'], type: Bookmark['type']) =>
        bookmarks.find((bookmark) => isOf(bookmark, id, type)),
  },

  actions: {
    /** For everybody who shows bookmarks; only the first call reads the phone. */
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
