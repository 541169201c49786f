/** An episode as the service sends it. Anything but its id and its title may be missing. */
export interface RawPodcast {
  /** Prefix, "/", id of the episode. */
  guid: string
  /** In the channel "27. Kelvo radí | Ako začať": number, series and episode. */
  title: string
  /** Its web address, for sharing. */
  link?: string
  pubDate?: string
  /** HTML; a link whose text is a time leads to that moment. */
  description?: string
  /** The sound; `length` is its size in bytes. */
  enclosure?: { '@attributes'?: { url?: string; type?: string; length?: string } }
  /** `duration`: "18:24" or "1:02:03". */
  itunes?: { duration?: string; image?: string[] }
  media?: { '@attributes'?: { url?: string } }
  iframe?: { html?: string }
}

export interface PodcastItem extends Omit<RawPodcast, 'iframe'> {
  type: 'podcast'
  id: string
  /** Of the episode alone. */
  title: string
  /** The series. */
  category: string
  image: string
  iframe?: string
}
