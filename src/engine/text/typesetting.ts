import type { Size } from '../geometry/Point'
import {
  breakLongWords,
  fittingEnd,
  flow,
  flowEvenly,
  loosen,
  type Measure,
  type Stretch,
  type Word,
  widestName,
  wordsOf,
} from './lineBreaks'

/** What becomes of a text that is larger than its node. */
export enum Overflow {
  /** The node takes the text's size; lines break where the text says and at `maxWidth`. */
  None = 0,
  /** Keeps the size, breaks at the node's width and leaves out the lines that don't fit. */
  Clamp = 1,
  /** Breaks at the node's width and shrinks until all lines fit; for sentences in a fixed place. */
  Shrink = 2,
  /** Breaks at the node's width; the node's height follows. */
  ResizeHeight = 3,
  /** Shrinks to stay on one line, and only then breaks; for names, captions and buttons. */
  Fit = 4,
  /** Like `Fit` in a width of `maxWidth`; the node gets as wide as the text. For captions that others stand beside. */
  Hug = 5,
}

export interface TextShape {
  overflow: Overflow
  fontSize: number
  /** As a multiple of the font size. */
  leading: number
  /** `Shrink` and `Fit` go no lower; what is still too long ends in "…". */
  minFontSize: number
  maxWidth: number
  /** Shares a short text out over its lines. */
  isEven?: boolean
}

export interface Typeset {
  fontSize: number
  lines: Stretch[]
  /** The last line needs "…" behind it. */
  cut: boolean
}

/** Letters may shrink to this share so that a name stays on one line. */
const LITTLE = 0.8

/** Breaks a text into lines and finds its font size. */
export function typeset(text: string, box: Size, shape: TextShape, measure: Measure): Typeset {
  const { overflow, fontSize } = shape
  if (text === '') return { fontSize, lines: [], cut: false }
  // A node without a width doesn't limit its text.
  const isFree = overflow === Overflow.None || overflow === Overflow.Hug
  const width = (isFree ? shape.maxWidth : box.width) || Number.POSITIVE_INFINITY
  if (!text.includes('\n') && measure(text.trimEnd()) <= width / fontSize + 0.001)
    return { fontSize, lines: [{ start: 0, end: text.length }], cut: false }
  const words = wordsOf(text, measure)
  const widest = widestOf(words)
  const put = (words: Word[][], limit: number) =>
    flowEvenly(loosen(words, limit), limit, shape.isEven ?? false)
  const broken = (size: number) =>
    widest * size <= width
      ? put(words, width / size)
      : flow(breakLongWords(loosen(words, width / size), width / size, text, measure), width / size)
  const rows = (size: number) => Math.max(1, Math.floor(box.height / (size * shape.leading) + 0.01))

  if (overflow === Overflow.None || overflow === Overflow.ResizeHeight)
    return { fontSize, lines: broken(fontSize), cut: false }
  if (overflow === Overflow.Clamp)
    return { fontSize, lines: broken(fontSize).slice(0, rows(fontSize)), cut: false }

  const smallest = Math.min(shape.minFontSize, fontSize)
  if (overflow >= Overflow.Fit && words.length === 1) {
    const size = Math.min(fontSize, Math.floor(width / measure(text.trimEnd()) + 0.01))
    if (size >= smallest) return { fontSize: size, lines: [{ start: 0, end: text.length }], cut: false }
  }
  const fitting = Math.floor(width / widestName(words.flat()) + 0.01)
  const first = fitting >= Math.max(smallest, LITTLE * fontSize) ? Math.min(fontSize, fitting) : fontSize
  for (let size = first; size > smallest; size = Math.max(smallest, size - 1)) {
    const lines = widest * size <= width ? put(words, width / size) : undefined
    if (lines && lines.length <= rows(size)) return { fontSize: size, lines, cut: false }
  }
  return { fontSize: smallest, ...shorten(text, broken(smallest), rows(smallest), width / smallest, measure) }
}

const widestOf = (paragraphs: readonly Word[][]) =>
  loosen(paragraphs, 0)
    .flat()
    .reduce((widest, { width }) => Math.max(widest, width), 0)

/** Keeps so many lines; the last takes in what follows it, as far as there is room before the "…". */
function shorten(text: string, lines: Stretch[], count: number, limit: number, measure: Measure) {
  if (lines.length <= count) return { lines, cut: false }
  const { start } = lines[count - 1]!
  const paragraphEnd = text.indexOf('\n', start)
  const rest = { start, end: paragraphEnd < 0 ? text.length : paragraphEnd }
  const end = fittingEnd(rest, limit - measure('…'), text, measure)
  return { lines: [...lines.slice(0, count - 1), { start, end }], cut: true }
}
