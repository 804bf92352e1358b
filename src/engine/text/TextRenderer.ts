import { Color } from '../geometry/Color'
import { needsSettling, type Settler, settle } from '../node/settling'
import { watchFields } from '../node/watchFields'
import { RenderComponent } from '../render/RenderComponent'
import type { BitmapFont } from './BitmapFont'
import { type FontFamily, textMeasurer } from './TextMeasurer'
import { Overflow, typeset } from './typesetting'

export enum HorizontalAlign {
  Left = 0,
  Center = 0.5,
  Right = 1,
}

export enum VerticalAlign {
  Top = 0,
  Center = 0.5,
  Bottom = 1,
}

/** Letters of one look. */
export interface TextSpan {
  text: string
  /** The node's colour if missing. */
  color?: Color
  underline?: boolean
}

/** Letters of one look on one line, ready to draw. */
export interface TextRun extends TextSpan {
  /** The left end of the base line, seen from the node's lower left corner. */
  x: number
  y: number
  width: number
}

const INK = Color.fromHex('3b2a5e')
/** From the base line up to the middle of the letters, in shares of the font size. */
const MIDDLE = 0.345
const LEADING = 1.16
/** Letters above the lightness are lost on light paper; bright ones, such as magenta, can't be read there well. */
const [LIGHT, BRIGHT] = [
  { lightness: 150, outline: 0.2 },
  { lightness: 125, outline: 0.1 },
]
/** In smaller letters of a colour a full line would fill the gaps: a kanji becomes a blot. White ones need it. */
const FINE = { size: 24, lightness: 200 }
/** Texts settle before the layouts around them. */
const RANK = 1e6

/** What a label and a rich text share: how letters look, and how they fill their place. */
export abstract class TextRenderer extends RenderComponent implements Settler {
  static override readonly copied: readonly string[] = [
    'text',
    'fontFamily',
    'font',
    'fontSize',
    'lineHeight',
    'overflow',
    'minFontSize',
    'maxWidth',
    'horizontalAlign',
    'verticalAlign',
    'outline',
    'outlineColor',
    'shadow',
  ]

  static {
    watchFields(this, this.copied, renderer => renderer.refresh())
  }

  /** The letters' colour is the node's. */
  text = ''
  fontFamily: FontFamily = 'title'
  /** Draws with pictures of letters, as long as the font has all that the text needs. */
  font: BitmapFont | null = null
  fontSize = 22
  /** From line to line; 0 takes what suits the font size. */
  lineHeight = 0
  overflow = Overflow.None
  minFontSize = 19
  /** How wide the text may run while the node takes its size; 0 for no limit. */
  maxWidth = 0
  horizontalAlign = HorizontalAlign.Center
  verticalAlign = VerticalAlign.Center
  /** Width in shares of the font size. Null outlines light and bright letters, which would be lost on light paper. */
  outline: number | null = null
  outlineColor = INK
  /** How much lower a copy of the outline lies, in shares of the font size. */
  shadow = 0.07

  private drawn: readonly TextRun[] = []
  private drawnSize = 0
  private drawnFont: BitmapFont | null = null
  private sizing = false

  /** What to draw. */
  get runs(): readonly TextRun[] {
    settle()
    return this.drawn
  }

  /** The font size after shrinking. */
  get runSize(): number {
    settle()
    return this.drawnSize
  }

  /** The bitmap font if it is in use. */
  get runFont(): BitmapFont | null {
    settle()
    return this.drawnFont
  }

  /** The outline's width for letters of a colour, in shares of the font size. */
  outlineFor({ r, g, b }: Color): number {
    const lightness = 0.3 * r + 0.59 * g + 0.11 * b
    if (this.outline !== null) return this.outline
    const usual = [LIGHT, BRIGHT].find(one => lightness > one.lightness)?.outline ?? 0
    return this.runSize < FINE.size && lightness < FINE.lightness ? usual / 2 : usual
  }

  protected abstract spans(): readonly TextSpan[]

  override attached(): void {
    this.node.on('size-changed', this.resized, this)
    needsSettling(this)
  }

  settleRank(): number {
    return RANK
  }

  settle(): void {
    if (this.removed) return
    const { node, fontSize } = this
    const spans = this.spans()
    const text = spans.length === 1 ? spans[0]!.text : spans.map(span => span.text).join('')
    const font = this.font?.covers(text) ? this.font : null
    const measurer = textMeasurer()
    const measure = (part: string) => (font ? font.width(part) : measurer.width(part, this.fontFamily))
    const leading = this.lineHeight / fontSize || (font ? font.lineHeight / font.size : LEADING)
    const set = typeset(text, node.size, { ...this.shape(), leading }, measure)

    const size = set.fontSize
    const isCentred = this.horizontalAlign === HorizontalAlign.Center
    const rows = set.lines.map(({ start, end }, index) => {
      const line = text.slice(start, end).trimEnd()
      // Blanks before a centred line would push it to the right.
      const indent = isCentred ? line.length - line.trimStart().length : 0
      const row = cutOut(spans, start + indent, start + line.length)
      if (set.cut && index === set.lines.length - 1) row.push({ ...row.at(-1), text: '…' })
      return row.map(span => ({ ...span, width: measure(span.text) * size }))
    })
    const widths = rows.map(row => row.reduce((sum, run) => sum + run.width, 0))
    const step = size * leading
    const height = rows.length * step
    this.resize(Math.max(0, ...widths), height)

    const middle = font ? font.middle / font.size : MIDDLE
    const top = node.height - (node.height - height) * this.verticalAlign
    this.drawn = rows.flatMap((row, index) => {
      let x = (node.width - widths[index]!) * this.horizontalAlign
      const y = top - (index + 0.5) * step - middle * size
      return row.map(run => {
        const placed = { ...run, x, y }
        x += run.width
        return placed
      })
    })
    this.drawnSize = size
    this.drawnFont = font
    this.redraw()
  }

  private shape() {
    const { overflow, fontSize, minFontSize, maxWidth } = this
    const isEven = this.horizontalAlign === HorizontalAlign.Center
    return { overflow, fontSize, minFontSize, maxWidth, isEven }
  }

  private resize(width: number, height: number) {
    this.sizing = true
    if (this.overflow === Overflow.None) this.node.setSize(width, height)
    else if (this.overflow === Overflow.ResizeHeight) this.node.setSize(this.node.width, height)
    else if (this.overflow === Overflow.Hug) this.node.setSize(width, this.node.height)
    this.sizing = false
  }

  private resized() {
    if (!this.sizing) needsSettling(this)
  }

  private refresh() {
    if (this.node) needsSettling(this)
  }
}

/** The spans' parts between two places of the whole text. */
function cutOut(spans: readonly TextSpan[], start: number, end: number): TextSpan[] {
  const parts: TextSpan[] = []
  let at = 0
  for (const span of spans) {
    const text = span.text.slice(Math.max(0, start - at), Math.max(0, end - at))
    if (text) parts.push({ ...span, text })
    at += span.text.length
  }
  return parts
}
