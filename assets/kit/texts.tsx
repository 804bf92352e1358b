import { LOCAL } from '@/core/local'
import { Color, type FontFamily, HorizontalAlign, Label, type Node, Overflow, RichText } from '@/engine'
import { Box, type Holding } from './Box'

export const COLORS = {
  white: Color.WHITE,
  /** White that waits: what could be chosen. */
  faint: Color.fromHex('c5d2ff'),
  /** Sentences and numbers on paper. */
  plain: Color.fromHex('5a3a6a'),
  /** Headings on paper. */
  name: Color.fromHex('b5520f'),
  quiet: Color.fromHex('8a6a78'),
  /** Stands where something can be written. */
  hint: Color.fromHex('b39a9a'),
  /** Engraved in tin. */
  ink: Color.fromHex('3b2a5e'),
  news: Color.fromHex('fff3b0'),
  /** Leads somewhere when it is tapped: coordinates, names. */
  link: Color.fromHex('2456b4'),
  good: Color.fromHex('2f8f35'),
  bad: Color.fromHex('d92f2f'),
}

export interface TextLook extends Holding {
  /** A text id. Texts that the code sets have none. */
  text?: string | number
  /** Size of the letters; longer texts shrink. */
  size?: number
  color?: keyof typeof COLORS | Color
  /** For `left` and `right`, `x` is that edge of the text. */
  align?: 'left' | 'center' | 'right'
  /** Light letters have an ink line; 0 leaves it out. */
  outline?: number
  /** Letters shrink no further. */
  smallest?: number
  /** Understands colours: `<color=#ff0000>`. `ref(RichText)` refers to it. */
  rich?: boolean
}

const EDGES = { left: HorizontalAlign.Left, center: HorizontalAlign.Center, right: HorizontalAlign.Right }
/** A line's height, as a multiple of the letters' size. */
const LINE = 1.3

interface Style extends TextLook {
  font?: FontFamily
  overflow?: Overflow
  maxWidth?: number
}

/** What all texts of the kit are made of. */
export function Text({ text = '', size = 22, color = 'white', align = 'center', ...rest }: Style): Node {
  const {
    font = 'title',
    overflow = Overflow.Fit,
    smallest = 19,
    maxWidth = 0,
    outline = null,
    rich,
    children,
    ...place
  } = rest
  const Letters = rich ? RichText : Label
  return (
    <Box anchorX={EDGES[align]} {...place} tint={typeof color === 'string' ? COLORS[color] : color}>
      <Letters
        text={typeof text === 'number' ? String(text) : text && LOCAL.getText(text)}
        fontFamily={font}
        fontSize={size}
        minFontSize={smallest}
        horizontalAlign={EDGES[align]}
        overflow={overflow}
        maxWidth={maxWidth}
        outline={outline}
      />
      {children}
    </Box>
  )
}

/** White letters with an ink outline: captions on buttons, frames and pictures, and all numbers there. */
export const Title = ({ size = 29, width = 300, height = size * LINE, ...look }: TextLook): Node => (
  <Text {...look} size={size} width={width} height={height} smallest={Math.min(size, 16)} />
)

/** A heading on paper: the name of a thing, a task or a player. */
export const Name = ({ size = 25, width = 300, height = size * LINE, ...look }: TextLook): Node => (
  <Text color="name" {...look} size={size} width={width} height={height} />
)

/** A number or a short word on paper. */
export const Value = ({ size = 25, width = 200, height = size * LINE, ...look }: TextLook): Node => (
  <Text color="plain" {...look} size={size} width={width} height={height} smallest={Math.min(size, 16)} />
)

/**
 * Sentences on paper, in as many lines as they need: the node grows. With a height they shrink to fit into it.
 */
export const Body = ({ size = 22, width = 480, ...look }: TextLook): Node => (
  <Text
    color="plain"
    {...look}
    size={size}
    width={width}
    font="body"
    overflow={look.height ? Overflow.Shrink : Overflow.ResizeHeight}
  />
)

/** Small print on paper. */
export const Quiet = ({ size = 20, width = 400, height = size * LINE, ...look }: TextLook): Node => (
  <Text color="quiet" {...look} size={size} width={width} height={height} font="body" smallest={16} />
)

/** As wide as its text, up to `width`: for captions that others stand beside, in a `Line`. */
export const Snug = ({ size = 22, width = 300, height = size * LINE, ...look }: TextLook): Node => (
  <Text
    smallest={Math.min(size, 16)}
    {...look}
    size={size}
    maxWidth={width}
    height={height}
    overflow={Overflow.Hug}
  />
)
