import { type ImageFile, imageFiles } from './ImageFile'

/**
 * A picture file, or a picture made at run time. Measures are design pixels: a file drawn finer has a higher
 * `resolution`, and nobody but the renderer needs to know.
 */
export class Texture {
  /** Nearest-neighbour filter instead of smoothing. */
  pixelated = false
  /** Tiles the picture beyond its edges. */
  repeat = false
  /** What the renderer keeps for it. */
  mirror: unknown
  readonly file: ImageFile | null

  constructor(
    /** Address of the file; empty for a texture made at run time. */
    readonly url = '',
    public width = 0,
    public height = 0,
    /** File pixels to a design pixel. */
    public resolution = 1,
    /** What a texture without a file shows. */
    private readonly canvas: unknown = null,
  ) {
    this.file = url ? imageFiles.at(url) : null
  }

  /** The canvas or decoded image that the renderer draws from. Don't keep it: a file's image may be released. */
  get source(): unknown {
    return this.file ? this.file.source : this.canvas
  }

  get loaded(): boolean {
    return !this.file || this.file.source !== null
  }

  load(): Promise<void> {
    return this.file?.load() ?? Promise.resolve()
  }

  /** For a picture on screen: calls back once the file has loaded, retrying until it does. */
  want(callback?: () => void): void {
    if (this.file) this.file.want(callback)
    else callback?.()
  }
}
