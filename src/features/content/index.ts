export type * from './records'
export { useRecommendedArticles } from './queries'
