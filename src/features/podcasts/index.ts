export type * from './records'
export { formatPodcast } from './titles'
export { usePodcastsStore } from './store'
