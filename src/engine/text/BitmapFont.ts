import type { SpriteFrame } from '../assets/SpriteFrame'
import type { Point } from '../geometry/Point'

/** One letter's picture. Measures are those of the font's own size. */
export interface Glyph {
  frame: SpriteFrame
  /** From the pen on the base line to the picture's lower left corner. */
  offset: Point
  /** How far the pen moves on. */
  advance: number
}

/** Letters drawn as pictures, each in its own colours. */
export class BitmapFont {
  readonly glyphs = new Map<string, Glyph>()

  constructor(
    public name = '',
    /** The font size at which the pictures keep their measures. */
    public size = 32,
    public lineHeight = size,
    /** From the base line up to the middle of the letters. */
    public middle = size / 3,
  ) {}

  /** A text with other letters is drawn in the usual lettering as a whole. */
  covers(text: string): boolean {
    for (const letter of text) if (letter !== '\n' && !this.glyphs.has(letter)) return false
    return true
  }

  /** In shares of the font size. */
  width(text: string): number {
    let sum = 0
    for (const letter of text) sum += this.glyphs.get(letter)?.advance ?? 0
    return sum / this.size
  }
}
