export type * from './records'
export { useRecommendedArticles } from './queries'
export { useContentStore } from './store'
