/** A sound: the address of a file, or what computes one. */
export class AudioClip {
  /** What the player keeps for it. */
  mirror: unknown

  constructor(
    public name = '',
    public url = '',
    /** A decoded buffer, or a function that renders one, which the player takes instead of loading `url`. */
    public source: unknown = null,
  ) {}
}
