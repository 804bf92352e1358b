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

  constructor(
    /** Address of the file; empty for a texture made at run time. */
    public url = '',
    public width = 0,
    public height = 0,
    /** File pixels to a design pixel. */
    public resolution = 1,
    /** A canvas or decoded image that the renderer takes instead of loading `url`. */
    public source: unknown = null,
  ) {}
}
