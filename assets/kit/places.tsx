// Text that leads to a place on the world map.
import { type Node, on } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { WorldPosJumper } from '@/ui/labels/WorldPosJumper'
import type { Holding } from './Box'
import type { Handler } from './buttons'
import { Body, type TextLook, Value } from './texts'

/** Coordinates that show their tile when they are tapped. */
export const Coordinates = (look: TextLook): Node => (
  <Value name="coordinates" size={22} height={44} width={170} color="link" {...look}>
    <WorldPosJumper />
    <KeyButton clickEvents={[on(WorldPosJumper, 'onClick')]} />
  </Value>
)

/** A line of markup; `onClick` shows the place. */
export const PlaceLink = ({ onClick, ...place }: Holding & { onClick: Handler }): Node => (
  <Body name="place" rich={true} color="link" align="left" width={500} height={44} {...place}>
    <KeyButton clickEvents={[onClick]} />
  </Body>
)
