// Plays podcasts, and remembers how much the user has heard. The screens are in `content`.
export type * from './records'
export { formatPodcast } from './titles'
export { usePodcastsStore } from './store'
export { default as AudioPlayer } from './AudioPlayer.vue'
export { default as PodcastListItem } from './PodcastListItem.vue'
