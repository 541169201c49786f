// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { preferences } from '../../core/device'
import { setLanguage } from '../../core/texts'
import { ExponeaTracking } from '../../core/tracking'
import { podcastsApi } from './api'
import type { PodcastItem } from './records'
import { usePodcastsStore } from './store'

const track = vi.spyOn(ExponeaTracking, 'track').mockResolvedValue(true)
const reported = () => track.mock.calls.map(([, details]) => `${details!.id}: ${details!.duration}`)
const episode = (id: string) => ({ id, title: `Epizóda ${id}` }) as PodcastItem

beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  track.mockClear()
})

test('listening is reported once, when another episode starts or the player closes', async () => {
  const podcasts = usePodcastsStore()
  await podcasts.launchedPodcast({ newPodcast: episode('1'), currentTime: 0 })
  await podcasts.submitPodcastStateAfterAppResume() // still playing: nothing to report
  await podcasts.launchedPodcast({ newPodcast: episode('2'), currentTime: 90 })
  expect([podcasts.playingPodcast?.id, reported()]).toEqual(['2', ['1: 90']])
  await podcasts.stoppedPodcast(30)
  await podcasts.stoppedPodcast(30)
  expect([podcasts.playingPodcast, reported()]).toEqual([null, ['1: 90', '2: 30']])
})

test('if the app closes during playback, listening is reported at the next start', async () => {
  await preferences.set('current_playing_podcast', { id: '1', title: 'Epizóda 1', duration: 40 })
  await usePodcastsStore().submitPodcastStateAfterAppResume()
  await usePodcastsStore().submitPodcastStateAfterAppResume()
  expect(reported()).toEqual(['1: 40'])
})

test('in Czech the list shows the Slovak episodes, and new episodes are the same in all languages', async () => {
  const pages = vi.spyOn(podcastsApi, 'getPodcasts').mockResolvedValue([])
  await setLanguage('cs')
  const podcasts = usePodcastsStore()
  await podcasts.initPodcasts()
  await podcasts.loadMorePodcasts()
  await podcasts.refreshPodcasts()
  expect(pages.mock.calls.map(([{ page, locale }]) => [page, locale])).toEqual([
    [1, 'cs'],
    [2, 'sk'],
    [1, undefined],
  ])
})
