import { device } from '../device/currentDevice'
import { setTimer } from '../host/timers'

/**
 * A picture file. Measures are design pixels: a file drawn finer has a higher `resolution`, and nobody but the
 * renderer needs to know.
 */
export class Texture {
  /** Nearest-neighbour filter instead of smoothing. */
  pixelated = false
  /** Tiles the picture beyond its edges. */
  repeat = false
  /** What the renderer keeps for it. */
  mirror: unknown
  private loading: Promise<void> | null = null
  private wanted = false
  private waiting: (() => void)[] = []

  constructor(
    /** Address of the file; empty for a texture made at run time. */
    public url = '',
    public width = 0,
    public height = 0,
    /** File pixels to a design pixel. */
    public resolution = 1,
    /** The canvas or decoded image that the renderer draws from. */
    public source: unknown = null,
  ) {}

  get loaded(): boolean {
    return this.source !== null || this.url === ''
  }

  /** Fetches the file. However many ask, it comes once; after a failure the next call tries again. */
  load(): Promise<void> {
    if (this.loaded) return Promise.resolve()
    this.loading ??= this.fetch()
    return this.loading
  }

  /** For a picture on the screen: calls back when the file is there, and tries until it comes. */
  want(callback?: () => void): void {
    if (this.loaded) return callback?.()
    if (callback) this.waiting.push(callback)
    if (this.wanted) return
    this.wanted = true
    const attempt = (pause: number) =>
      this.load().catch(() => setTimer(() => attempt(Math.min(2 * pause, 30_000)), pause))
    attempt(1000)
  }

  private async fetch() {
    try {
      const { source } = await device().loadImage(this.url)
      this.source = source
    } finally {
      this.loading = null
    }
    const waiting = this.waiting
    this.waiting = []
    for (const callback of waiting) callback()
  }
}
