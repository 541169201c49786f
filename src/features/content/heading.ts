import type { BlogPost } from './records'

/** Splits "Investovanie | Ako začať" into category and title, so that the category is not shown twice. */
export function headingOf({ title, category }: Pick<BlogPost, 'title' | 'category'>) {
  const [first, ...rest] = title.split(' | ')
  const above = category?.name ?? (rest.length ? first : undefined)
  return { category: above, title: rest.length && first === above ? rest.join(' | ') : title }
}
