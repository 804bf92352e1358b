import type { Node } from '@/engine'
import {
  type AnyRef,
  Box,
  Head,
  type Holding,
  Name,
  Picture,
  type PictureName,
  Quiet,
  Ribbon,
  Value,
} from '..'

interface Card extends Holding {
  /** Shows until a head is set, and so for a player without a picture of his own. */
  head?: PictureName
  headRef: AnyRef
  nameRef: AnyRef
}

const WIDTH = 420
/** For what nobody may hold. */
export const NOBODY = 'UI/ko_common/player_default'
/** Where the words beside the head begin. */
const TEXT_LEFT = 130

/** The plate of a target card: a head, a name, and `CardLine`s as children. */
export const CardPlate = ({
  head = 'headpic/captain',
  headRef,
  nameRef,
  height = 150,
  children,
  ...place
}: Card): Node => (
  <Picture {...place} of="kit/row" width={WIDTH} height={height}>
    <Ribbon text="102694" top={-36} width={190} />
    <Head of={head} pictureRef={headRef} left={22} top={28} />
    <Name name="name" ref={nameRef} left={TEXT_LEFT} top={26} width={WIDTH - TEXT_LEFT - 18} align="left" />
    {children}
  </Picture>
)

interface CardRow {
  /** Counted from 0 below the name. */
  line: number
  icon?: PictureName
  /** A text id before the value. */
  caption?: string
  /** A line without a value heads those below it. */
  valueRef?: AnyRef
  ref?: AnyRef
}

export function CardLine({ line, icon, caption, valueRef, ref }: CardRow): Node {
  const width = WIDTH - TEXT_LEFT - 18
  const left = (caption ? 120 : 0) + (icon ? 34 : 0)
  return (
    <Box ref={ref} left={TEXT_LEFT} top={60 + 32 * line} width={width} height={32}>
      {caption && <Quiet text={caption} left={0} width={116} align="left" />}
      {icon && <Picture of={icon} size={28} left={left - 34} />}
      {valueRef && <Value ref={valueRef} size={22} left={left} width={width - left} align="left" />}
    </Box>
  )
}
