import { shallowReactive } from 'vue'
import { preferences } from '../../core/device'

/** The ids of articles that were opened on this phone. */
const read = shallowReactive(new Set<string>())
const isKnown = preferences.get('readBlogs').then((ids) => ids?.forEach((id) => read.add(String(id))))

export const isRead = (id: string | number) => read.has(String(id))
export async function markRead(id: string | number) {
  await isKnown
  if (isRead(id)) return
  read.add(String(id))
  await preferences.change('readBlogs', (stored) => [...new Set([...(stored ?? []).map(String), ...read])])
}
