import { shallowReactive } from 'vue'
import { preferences } from '../../core/device'

/** How much of each episode was heard, by id, in per cent. It is reactive. */
const heard = shallowReactive(new Map<string, number>())

async function getPodcastHistory() {
  for (const { id, podcastStoppedAt } of (await preferences.get('podcastHistory')) ?? [])
    heard.set(id, podcastStoppedAt)
}
const isRead = getPodcastHistory()

const storePodcastHistory = () =>
  preferences.change('podcastHistory', (stored) => [
    ...(stored ?? []).filter(({ id }) => !heard.has(id)),
    ...Array.from(heard, ([id, podcastStoppedAt]) => ({ id, podcastStoppedAt })),
  ])

export const playedPercent = (id: string) => heard.get(id) ?? 0
/** Like `playedPercent`, but waits until the stored data is loaded. */
export const loadPodcastTime = (id: string) => isRead.then(() => playedPercent(id))

let nextWrite: ReturnType<typeof setTimeout> | undefined
/** Called several times per second during playback. Writes to the phone's storage only once per second. */
export function keepPodcastTime(id: string, percent: number) {
  heard.set(id, percent)
  nextWrite ??= setTimeout(() => {
    nextWrite = undefined
    void storePodcastHistory()
  }, 1000)
}
