import type { FontFamily, TextMeasurer } from '../../text/TextMeasurer'
import { fontOf, fontsFor, onFontsCame } from './fonts'

/** Large enough that rounding to whole pixels doesn't count. */
const SIZE = 100
const MOST_KNOWN = 5000

/** Measures with the fonts that the page really draws. */
export class PageMeasurer implements TextMeasurer {
  private readonly paint = new OffscreenCanvas(1, 1).getContext('2d')!
  private readonly known = new Map<string, number>()

  constructor() {
    onFontsCame(() => this.known.clear())
  }

  width(text: string, family: FontFamily): number {
    const key = family + text
    let width = this.known.get(key)
    if (width === undefined) {
      fontsFor(text, family)
      this.paint.font = fontOf(family, SIZE)
      width = this.paint.measureText(text).width / SIZE
      if (this.known.size > MOST_KNOWN) this.known.clear()
      this.known.set(key, width)
    }
    return width
  }
}
