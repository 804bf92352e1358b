/*
 * Builds the small nodes that a screen is put together from: pictures, stretched plates, text and
 * buttons. Each function takes out the props it needs itself and spreads the rest, typed as Place,
 * on its outer node, so a position, scale or angle moves the piece with all that it holds. Key is
 * laid over Plate, so a change to Plate shows in every button.
 */
import {
  Button,
  type Color,
  type EventHandler,
  Label,
  Node,
  Overflow,
  type Ref,
  SizeMode,
  Sprite,
  type SpriteFrame,
  SpriteType,
} from '@/engine'
import { PLAIN } from './colors'
import { button, type Paint } from './pictures'

/**
 * Props after the spread win over the ones in it, so a width or height that a piece works out
 * itself can't be replaced from here.
 */
interface Place {
  ref?: Ref<Node>
  name?: string
  x?: number
  y?: number
  scale?: number
  scaleX?: number
  scaleY?: number
  angle?: number
  opacity?: number
  color?: Color
  zIndex?: number
}

/** A picture in its own size. */
export const Picture = ({
  frame,
  children,
  ...place
}: Place & { frame: SpriteFrame; children?: unknown }): Node => (
  <Node {...place}>
    <Sprite spriteFrame={frame} />
    {children}
  </Node>
)

/** A sliced picture in any size, with something on it. */
export const Plate = ({
  frame,
  width,
  height,
  children,
  ...place
}: Place & { frame: SpriteFrame; width: number; height: number; children?: unknown }): Node => (
  <Node {...place} width={width} height={height}>
    <Sprite spriteFrame={frame} type={SpriteType.Sliced} sizeMode={SizeMode.Custom} />
    {children}
  </Node>
)

/** A line of text that shrinks into its width. */
export const Line = ({
  text,
  size = 24,
  width = 160,
  color = PLAIN,
  ...place
}: Place & { text: string; size?: number; width?: number }): Node => (
  <Node {...place} color={color} width={width} height={size * 1.3}>
    <Label text={text} fontSize={size} overflow={Overflow.Fit} />
  </Node>
)

/** A button with a word on it. */
export const Key = ({
  text,
  paint = 'green',
  width = 160,
  interactable = true,
  clickEvents = [],
  name = text,
  ...place
}: Place & {
  /**
   * Also the node's name, unless the caller gives another one.
   */
  text: string
  paint?: Paint
  /**
   * The word gets 30 less than this: the default 160 leaves it 130. Keep it well above 30.
   */
  width?: number
  interactable?: boolean
  clickEvents?: readonly unknown[]
}): Node => (
  <Plate {...place} name={name} frame={button(paint)} width={width} height={72}>
    <Button interactable={interactable} clickEvents={clickEvents as EventHandler[]} />
    <Node y={4} width={width - 30} height={46}>
      <Label text={text} fontSize={29} overflow={Overflow.Fit} minFontSize={16} />
    </Node>
  </Plate>
)
