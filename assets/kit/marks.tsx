import { Layout, type Node } from '@/engine'
import { type AnyRef, type Holding, unlessPlaced } from './Box'
import { Picture } from './pictures'
import { Snug, Title } from './texts'

interface Mark extends Holding {
  /** A text id or a number; the code sets others. */
  text?: string | number
  /** Refers to its label. */
  textRef?: AnyRef
}

/** Marks hang on the upper right corner, half outside. */
const hung = (place: Holding, out: number) => unlessPlaced(place, { top: -out, right: -out })

/** Something waits here. */
export const RedPoint = (place: Holding): Node => (
  <Picture name="redPoint" {...hung(place, 10)} {...place} of="kit/red_point" />
)

/** Tells how many things wait. */
export const CountBadge = ({ text, textRef, ...place }: Mark): Node => (
  <Picture name="count" {...hung(place, 12)} {...place} of="kit/red_number">
    <Layout paddingLeft={9} paddingRight={9} fitWidth={true} />
    <Snug text={text} ref={textRef} size={19} width={60} y={1} outline={0} />
  </Picture>
)

interface Tag extends Mark {
  width?: number
}

/** A pill as wide as its words. */
const pill = (of: `kit/${string}`, edge: number, size: number, outline?: number) =>
  function Pill({ text, textRef, width = 300, children, ...place }: Tag): Node {
    return (
      <Picture {...place} of={of}>
        <Layout paddingLeft={edge} paddingRight={edge} fitWidth={true} />
        <Snug text={text} ref={textRef} size={size} width={width - 2 * edge} outline={outline} y={1} />
        {children}
      </Picture>
    )
  }

const NewPill = pill('kit/new_tag', 11, 17, 0)
const ChipPill = pill('kit/chip', 12, 18, 0)

/** What kind of thing a cell holds: "5 min", or a level. Its letters fill the pill, because cells are often small. */
export const CellNote = pill('kit/chip', 8, 22, 0)

/** What has just arrived; on the upper left corner. */
export const NewTag = ({ text = 'mark_new1', ...place }: Tag): Node => (
  <NewPill name="new" angle={14} {...unlessPlaced(place, { top: -4, left: -10 })} {...place} text={text} />
)

interface Note extends Tag {
  /** An old price. */
  struck?: boolean
}

/**
 * A small note on the upper edge: "3 left", or an old price, whose line runs behind the digits to leave them legible.
 * What is saved stands on a `Discount`.
 */
export const Chip = ({ struck, children, ...place }: Note): Node => (
  <ChipPill name="chip" {...hung(place, 12)} {...place}>
    {struck && <Picture of="kit/strike" left={5} right={5} height={18} zIndex={-1} />}
    {children}
  </ChipPill>
)

const COLORS = ['red', 'blue', 'violet', 'green'] as const
type Color = (typeof COLORS)[number]

/** Hangs from the left edge of an offer. */
export const CornerTag = ({ color = 'violet', text, textRef, ...place }: Tag & { color?: Color }): Node => (
  <Picture name="tag" {...unlessPlaced(place, { left: -6 })} {...place} of={`kit/tag_${color}`}>
    <Layout paddingLeft={10} paddingRight={26} fitWidth={true} />
    <Snug text={text} ref={textRef} size={20} width={200} />
  </Picture>
)

const burst = (color: Color) =>
  function Burst({ text, textRef, ...place }: Tag): Node {
    return (
      <Picture name="burst" angle={10} {...place} of={`kit/burst_${color}`}>
        <Snug text={text} ref={textRef} size={25} width={62} />
      </Picture>
    )
  }

/** How much cheaper something is: a red star, and a red star is nothing else. */
export const Discount = burst('red')

/** How many times as much there is: "×2". */
export const Multiple = burst('violet')

interface Band extends Tag {
  color?: Color
  /** Adds brass piping, for what is celebrated. */
  brass?: boolean
}

/** A heading on a folded ribbon. */
export const Ribbon = ({ text, textRef, color = 'red', brass, width = 200, ...place }: Band): Node => (
  <Picture name="ribbon" {...place} of={`kit/ribbon_${color}${brass ? '_brass' : ''}`} width={width}>
    <Title text={text} ref={textRef} size={brass ? 31 : 26} width={width - 30} y={1} />
  </Picture>
)
