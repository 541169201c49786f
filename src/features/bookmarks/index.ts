export { type Bookmark, useBookmarksStore } from './store'
