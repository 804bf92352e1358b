/** A colour with channels from 0 to 255; never changed in place. */
export class Color {
  static readonly WHITE = new Color(255, 255, 255)
  static readonly BLACK = new Color(0, 0, 0)
  static readonly TRANSPARENT = new Color(0, 0, 0, 0)

  constructor(
    readonly r: number,
    readonly g: number,
    readonly b: number,
    readonly a = 255,
  ) {}

  /** Reads "#rrggbb", "rrggbb" and, with opacity, "#rrggbbaa"; anything else is white. */
  static fromHex(text: string): Color {
    const digits = /^#?([0-9a-f]{6})([0-9a-f]{2})?$/i.exec(text.trim())
    if (!digits) return Color.WHITE
    const rgb = Number.parseInt(digits[1]!, 16)
    return new Color(rgb >> 16, (rgb >> 8) & 255, rgb & 255, digits[2] ? Number.parseInt(digits[2], 16) : 255)
  }

  /** 0xrrggbb */
  get rgb(): number {
    return (this.r << 16) | (this.g << 8) | this.b
  }

  toHex(): string {
    return `#${this.rgb.toString(16).padStart(6, '0')}`
  }

  equals(other: Color): boolean {
    return this.rgb === other.rgb && this.a === other.a
  }
}
