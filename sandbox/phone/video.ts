// Replaces the global object of the video player. Shows a grey area instead of a video.

const PlayerState = { ENDED: 0, PLAYING: 1, CUED: 5 }
interface Options {
  width?: number | string
  height?: number | string
  events?: { onReady?(event: object): void; onStateChange?(event: object): void }
}
/**
 * Lets `endVideo` reach the players until they are destroyed.
 */
const players = new Set<Player>()

class Player {
  private readonly area = document.createElement('div')
  constructor(
    place: string | HTMLElement,
    private readonly options: Options,
  ) {
    const { width = '100%', height = 200, events } = options
    this.area.innerHTML = '<button type="button" aria-label="Prehrať video">▶</button>'
    // A number such as 640 or '640' gets the unit px. '100%' is not a number for `Number`, so it
    // stays as it is.
    this.area.style.cssText = `display: grid; place-items: center; max-width: 100%; background: #8e8c8c;
      width: ${Number(width) ? `${width}px` : width}; height: ${Number(height) ? `${height}px` : height}`
    const play = this.area.querySelector('button')!
    play.style.cssText = 'width: 64px; height: 44px; border-radius: 12px; background: #1d1919; color: #fff'
    play.onclick = () => this.playVideo()
    const element = typeof place === 'string' ? document.getElementById(place)! : place
    // The area takes over the id of the element it replaces, so that a later lookup by this id
    // still finds the player.
    this.area.id = element.id
    element.replaceWith(this.area)
    players.add(this)
    // Deferred, so that the constructor has returned and the caller holds the player when
    // `onReady` runs.
    setTimeout(() => events?.onReady?.({ target: this }))
  }
  private changeTo(data: number) {
    this.options.events?.onStateChange?.({ target: this, data })
  }
  playVideo() {
    // Only reports the state. No time passes in the video, so it ends only through `end`.
    this.changeTo(PlayerState.PLAYING)
  }
  stopVideo() {
    this.changeTo(PlayerState.CUED)
  }
  end() {
    this.changeTo(PlayerState.ENDED)
  }
  destroy() {
    players.delete(this)
    this.area.remove()
  }
}
Object.assign(window, { YT: { Player, PlayerState } })

export function endVideo() {
  for (const player of players) player.end()
}
