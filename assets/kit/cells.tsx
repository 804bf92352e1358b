import type { Node } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { type AnyRef, Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { Picture, type PictureName } from './pictures'
import { type TextLook, Title, Value } from './texts'

/** Common, good, rare, epic, legendary. */
export type Quality = 1 | 2 | 3 | 4 | 5

interface Cell extends Holding {
  /** None for an empty place. */
  quality?: Quality
  /** A picture, or the reference for code that sets it. */
  of?: PictureName
  pictureRef?: AnyRef
  /** Refers to the ground, whose picture shows the quality. */
  groundRef?: AnyRef
  count?: string | number
  countRef?: AnyRef
  /** Stands on a shield in the lower left corner. */
  level?: string | number
  onClick?: Handler
}

/** How large a cell is drawn; others are scaled. */
const SIZE = 99

/** A square with a thing in it: an item, a resource, a reward. Lay `Selected` or `Locked` over it. */
export function ItemCell({
  quality,
  of,
  pictureRef,
  groundRef,
  count,
  countRef,
  level,
  ...rest
}: Cell): Node {
  const { onClick, width = SIZE, children, ...place } = rest
  const isShown = of !== undefined || pictureRef !== undefined
  return (
    <Box name="cell" {...place} width={width} height={width}>
      {onClick && <KeyButton clickEvents={[onClick]} />}
      <Box name="face" width={SIZE} height={SIZE} scale={width / SIZE}>
        <Picture of={quality ? `kit/cell_${quality}` : 'kit/cell_empty'} ref={groundRef} name="ground" />
        {isShown && (
          <Picture of={of} ref={pictureRef} size={64} width={64} height={64} y={2} name="picture" />
        )}
        {(count !== undefined || countRef) && <CellCount text={count} ref={countRef} />}
        {level !== undefined && <Level value={level} x={-34} y={-30} />}
        {children}
      </Box>
    </Box>
  )
}

/** How many, in the lower right corner. It stays legible in cells of 70. */
export const CellCount = (look: TextLook): Node => (
  <Title name="count" size={27} width={90} x={45} y={-30} align="right" outline={0.2} {...look} />
)

export const Selected = (place: Holding): Node => (
  <Picture name="selected" {...place} of="kit/cell_selected" />
)
export const Locked = (place: Holding): Node => <Picture name="locked" {...place} of="kit/cell_locked" />

interface Numbered extends Holding {
  value?: string | number
  /** Refers to the number's label. */
  ref?: AnyRef | readonly AnyRef[]
}

/** The level of a building, a thing or a hero. */
export const Level = ({ value, ref, ...place }: Numbered): Node => (
  <Picture name="level" {...place} of="kit/level_shield">
    <Value text={value} ref={ref} size={19} width={24} y={1} />
  </Picture>
)

/** The level of a player. Where it hangs out of a button, a `<BlockInput />` in it gives its taps to the button. */
export const PlayerLevel = ({ value, ref, width = 44, children, ...place }: Numbered): Node => (
  <Picture name="level" {...place} of="kit/level_pill" width={width}>
    <Title text={value} ref={ref} size={20} width={width - 8} />
    {children}
  </Picture>
)

interface Portrait extends Holding {
  /** A head's picture, or the reference for code that sets it. */
  of?: PictureName
  pictureRef?: AnyRef
  onClick?: Handler
}

/** A player's head in its brass frame. */
export const Head = ({ of, pictureRef, onClick, width = 94, children, ...place }: Portrait): Node => (
  <Box name="head" {...place} width={width} height={width}>
    {onClick && <KeyButton clickEvents={[onClick]} />}
    <Box name="face" width={94} height={94} scale={width / 94}>
      <Picture of={of} ref={pictureRef} name="picture" width={80} height={80} />
      <Picture of="kit/head_frame" name="frame" />
      {children}
    </Box>
  </Box>
)
