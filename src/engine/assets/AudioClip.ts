import type { Samples } from '../sound/Samples'

/** A sound: the address of a file, or what computes one. */
export class AudioClip {
  /** What the speaker keeps for it. */
  mirror: unknown

  constructor(
    public name = '',
    public url = '',
    /** The speaker takes these instead of loading `url`. */
    public source: Samples | (() => Promise<Samples>) | null = null,
  ) {}
}
