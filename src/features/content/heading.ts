import type { BlogPost } from './records'

/** Of "Investovanie | Ako začať" the category stands above the title, and not in it once more. */
export function headingOf({ title, category }: Pick<BlogPost, 'title' | 'category'>) {
  const [first, ...rest] = title.split(' | ')
  const above = category?.name ?? (rest.length ? first : undefined)
  return { category: above, title: rest.length && first === above ? rest.join(' | ') : title }
}
