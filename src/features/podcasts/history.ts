import { shallowReactive } from 'vue'
import { preferences } from '../../core/device'

/** By its id, how far each episode was heard, in per cent; 100 is its end. What shows it follows by itself. */
const heard = shallowReactive(new Map<string, number>())

async function getPodcastHistory() {
  for (const { id, podcastStoppedAt } of (await preferences.get('podcastHistory')) ?? [])
    heard.set(id, podcastStoppedAt)
}
const isRead = getPodcastHistory()

const storePodcastHistory = () =>
  preferences.set(
    'podcastHistory',
    Array.from(heard, ([id, podcastStoppedAt]) => ({ id, podcastStoppedAt })),
  )

export const heardOf = (id: string) => heard.get(id) ?? 0
/** The same for who can't wait until the phone was read. */
export const loadPodcastTime = (id: string) => isRead.then(() => heardOf(id))

let nextWrite: ReturnType<typeof setTimeout> | undefined
/** Several times a second while an episode plays; the phone gets it once a second. */
export function keepPodcastTime(id: string, percent: number) {
  heard.set(id, percent)
  nextWrite ??= setTimeout(() => {
    nextWrite = undefined
    void storePodcastHistory()
  }, 1000)
}
