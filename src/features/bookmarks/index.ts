export { default as BookmarkButton } from './BookmarkButton.vue'
export { default as MarkButton } from './MarkButton.vue'
export { useBookmarksStore } from './store'
