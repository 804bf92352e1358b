/** The two letterings of the game: heavy for titles, buttons and numbers, lighter for sentences. */
export type FontFamily = 'title' | 'body'

/** Tells how wide a text runs, in shares of the font size, so that one answer serves every size. */
export interface TextMeasurer {
  width(text: string, family: FontFamily): number
}

/** Letters to their widths in per cent of the font size. */
export type WidthTable = Readonly<Record<FontFamily, Readonly<Record<string, number>>>>

const UNKNOWN_WIDTH = 60
const FIRST_WIDE = 0x2e80

/** Adds up the widths of the letters; works without a display. */
export class TableMeasurer implements TextMeasurer {
  constructor(private readonly table: WidthTable) {}

  width(text: string, family: FontFamily): number {
    const widths = this.table[family]
    let sum = 0
    for (const letter of text)
      sum += letter.codePointAt(0)! >= FIRST_WIDE ? 100 : (widths[letter] ?? UNKNOWN_WIDTH)
    return sum / 100
  }
}

let measurer: TextMeasurer = new TableMeasurer({ title: {}, body: {} })

export const textMeasurer = (): TextMeasurer => measurer

/** To be called before the first text is shown: texts already laid out keep their lines. */
export function installTextMeasurer(next: TextMeasurer): void {
  measurer = next
}
