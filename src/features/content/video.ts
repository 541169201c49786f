import { loadOutsideScript } from '../../core/load-outside-script'
import { settings } from '../../core/settings'

export interface Player {
  destroy(): void
}
interface PlayerOptions {
  videoId: string
  width: string
  height: string
  events: { onStateChange: (event: { data: number }) => void }
}
interface Players {
  Player: new (place: HTMLElement, options: PlayerOptions) => Player
  PlayerState: { ENDED: number; PLAYING: number }
}
declare global {
  interface Window {
    YT?: Players
    /** The script of the player calls this when it is ready. */
    onYouTubeIframeAPIReady?: () => void
  }
}

let players: Promise<Players> | undefined
/** Loads the script with the first video. If that fails, the next call tries again. */
export const loadPlayers = () =>
  (players ??= new Promise<Players>((ready, failed) => {
    if (window.YT?.Player) return ready(window.YT)
    window.onYouTubeIframeAPIReady = () => ready(window.YT!)
    loadOutsideScript(settings.videoScriptUrl, settings.videoScriptHash).onerror = () => {
      players = undefined
      failed(new Error('The video player could not be loaded.'))
    }
  }))
