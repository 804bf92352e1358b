// The packaged fonts. Titles, buttons and numbers are set in "title", sentences in "body". A text needs only the files
// whose characters it has. Of Chinese only the commonest characters are packaged; the device draws the others.
import { RANGES } from './ranges'
import widths from './widths.json'

export type FontFamily = 'title' | 'body'
export interface FontFile {
  family: FontFamily
  weight: number
  script: 'latin' | 'cyrillic' | 'chinese'
  /** The characters it holds, as CSS writes a unicode-range. */
  ranges: string
  /** Beside this module. */
  file: string
}

const chinese = Object.keys(RANGES).filter((set): set is keyof typeof RANGES => set.startsWith('chinese'))
const filesOf = (family: FontFamily, latin: number, cyrillic: number, han: number): FontFile[] => [
  {
    family,
    weight: latin,
    script: 'latin',
    ranges: RANGES.latin,
    file: `baloo-2-latin-${latin}-normal.woff2`,
  },
  {
    family,
    weight: cyrillic,
    script: 'cyrillic',
    ranges: RANGES.cyrillic,
    file: `nunito-cyrillic-${cyrillic}-normal.woff2`,
  },
  ...chinese.map(
    (set): FontFile => ({
      family,
      weight: han,
      script: 'chinese',
      ranges: RANGES[set],
      file: `noto-sans-sc-${set.slice('chinese'.length)}-${han}-normal.woff2`,
    }),
  ),
]
export const FONTS: readonly FontFile[] = [
  ...filesOf('title', 800, 900, 900),
  ...filesOf('body', 700, 800, 700),
]

/** How wide each character is, in hundredths of the text size: for measuring without a display. */
export const WIDTHS: Record<FontFamily, Record<string, number>> = widths
/** Chinese, Japanese and their signs are as wide as they are high. */
export const isWide = (character: string) => character.codePointAt(0)! >= 0x2e80
