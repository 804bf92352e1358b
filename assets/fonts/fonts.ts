// The packaged fonts. Titles, buttons and numbers are set in "title", sentences in "body". A text needs only the files
// whose characters it has. Chinese and Japanese come from the device, or else from a package of their own.
import { RANGES } from './ranges'
import widths from './widths.json'

export type FontFamily = 'title' | 'body'
export interface FontFile {
  family: FontFamily
  weight: number
  script: 'latin' | 'cyrillic'
  /** The characters it holds, as CSS writes a unicode-range. */
  ranges: string
  /** Beside this module. */
  file: string
}

const filesOf = (family: FontFamily, latin: number, cyrillic: number): FontFile[] => [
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
]
export const FONTS: readonly FontFile[] = [...filesOf('title', 800, 900), ...filesOf('body', 700, 800)]

/** How wide each character is, in hundredths of the text size: for measuring without a display. */
export const WIDTHS: Record<FontFamily, Record<string, number>> = widths
