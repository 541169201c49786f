/** An article that the firm picked for the client. */
export interface RecommendedArticle {
  id: string
  title: string
  image: { path: string }
  minutes_to_read: number
  category?: { name: string }
}
