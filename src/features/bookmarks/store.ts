import { defineStore } from 'pinia'
import { preferences } from '../../core/device'
import { logFailure } from '../../core/log'

/** An article or a podcast. */
interface Item {
  id: string | number
  title: string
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
    /** Loads the stored bookmarks. Only the first call reads them from the phone, unless it fails. */
    async init() {
      if (this.isRead) return
      const kept = await preferences.read('bookmarks').catch(logFailure)
      if (this.isRead || kept === undefined) return
      this.bookmarks = kept ?? []
      this.isRead = true
    },

    markBookmark({ data, type }: Marked) {
      const { id } = data
      return this.change((bookmarks) => [
        { data: JSON.stringify(data), type, id },
        ...bookmarks.filter((bookmark) => !isOf(bookmark, id, type)),
      ])
    },
    unmarkBookmark({ data: { id }, type }: Marked) {
      return this.change((bookmarks) => bookmarks.filter((bookmark) => !isOf(bookmark, id, type)))
    },
    async change(edit: (bookmarks: Bookmark[]) => Bookmark[]) {
      const kept = await preferences.change('bookmarks', (stored) => edit(stored ?? []))
      this.bookmarks = kept ?? edit(this.bookmarks) // if the phone can't store it, it is valid until the app closes
      this.isRead ||= Boolean(kept)
    },
  },
})
