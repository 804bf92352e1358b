import {
  BlockInput,
  type ButtonLooks,
  Node,
  on,
  PriceTag,
  picture,
  QuickTaps,
  ref,
  SizeMode,
  Sprite,
  type SpriteFrame,
  SpriteType,
} from '@/engine'
import { BaseUI } from '@/ui/base'
import { KeyButton } from '@/ui/controls'
import { type AnyRef, Box, type Holding } from './Box'
import { Column, Line } from './lines'
import { Picture, type PictureName } from './pictures'
import { Snug, type TextLook, Title } from './texts'

export type Handler = ReturnType<typeof on>

/**
 * What a tap does, on every page: green takes the main step, claims, or pays real money; blue goes and looks, or steps
 * back; red gives up, deletes or attacks. Yellow costs gold, and no page chooses it: a `PriceButton` in gold is yellow.
 */
export type ButtonColor = 'green' | 'blue' | 'red'

interface Pressed extends Holding {
  onClick?: Handler | readonly Handler[]
  disabled?: boolean
}

interface KeyLook extends Pressed {
  /** The name of its picture, without "kit/". */
  look: string
  /** Its picture while it can't be used. */
  off?: string
  /** How far the pressed face sinks, and how far the middle of the face lies above that of the key. */
  depth: number
  lift: number
  words?: unknown
}

/** Fingers are thicker than some buttons. */
const FINGER = 72

/**
 * The larger place on which a small button takes its touches, as its child; its picture stays. Rows that stand close
 * together share the room: `height` 44.
 */
export const FingerRoom = ({ width, height }: { width: number; height: number }): Node => (
  <Node name="touch" width={width} height={height}>
    <BlockInput />
  </Node>
)

const facesOf = (look: string, off?: string): ButtonLooks<SpriteFrame> => ({
  normal: picture(`kit/${look}`),
  pressed: picture(`kit/${look}_pressed`),
  disabled: off ? picture(`kit/${off}`) : undefined,
})

function Key({ look, off, depth, lift, words, onClick = [], disabled, children, ...place }: KeyLook): Node {
  const caption = ref(Node)
  const frames = facesOf(look, off)
  const { normal } = frames
  const { width = normal.size.width, height = normal.size.height, scale = 1 } = place
  const finger = FINGER / scale
  return (
    <Box {...place} width={width} height={height}>
      <Sprite
        spriteFrame={normal}
        type={normal.slice ? SpriteType.Sliced : SpriteType.Simple}
        sizeMode={SizeMode.Custom}
      />
      <KeyButton
        frames={frames}
        words={caption}
        depth={depth}
        clickEvents={[onClick].flat()}
        interactable={!disabled}
      />
      {Math.min(width, height) < finger && (
        <FingerRoom width={Math.max(width, finger)} height={Math.max(height, finger)} />
      )}
      <Node ref={caption} name="words" y={lift}>
        {words}
      </Node>
      {children}
    </Box>
  )
}

// ── with words ──

const SIZES = {
  l: { width: 240, height: 78, text: 36, depth: 7, lift: 3.5, edge: 27 },
  m: { width: 200, height: 62, text: 29, depth: 6, lift: 3, edge: 22 },
  s: { width: 130, height: 48, text: 23, depth: 4, lift: 2, edge: 18 },
}

interface Button extends Pressed {
  color?: ButtonColor
  size?: keyof typeof SIZES
}

type AnyColor = ButtonColor | 'yellow'

/** The faces of a worded button, for a `KeyButton` whose tap comes to mean something else: `key.repaint(faces)`. */
export const buttonFaces = (color: AnyColor, size: keyof typeof SIZES): ButtonLooks<SpriteFrame> =>
  facesOf(`button_${color}_${size}`, `button_grey_${size}`)

interface WideLook extends Omit<Button, 'color'> {
  color?: AnyColor
  words: unknown
}

function WideKey({ color = 'green', size = 'm', ...rest }: WideLook): Node {
  const { width, height, depth, lift } = SIZES[size]
  return (
    <Key
      width={width}
      {...rest}
      height={height}
      depth={depth}
      lift={lift}
      look={`button_${color}_${size}`}
      off={`button_grey_${size}`}
    />
  )
}

interface Caption extends TextLook {
  icon?: PictureName
  iconRef?: AnyRef
  /** Where there is an icon, the letters' size decides on its size. */
  size: number
  width: number
}

/** Words with an icon before them, centred as one. */
function Captioned({ icon, iconRef, size, width, height, y, ...words }: Caption): Node {
  if (!icon && !iconRef) return <Title {...words} size={size} width={width} height={height} y={y} />
  const [picture, gap] = [size * 1.45, size * 0.22]
  return (
    <Line gap={gap} y={y}>
      <Picture of={icon} width={picture} height={picture} ref={iconRef} name="icon" />
      <Snug {...words} size={size} width={width - picture - gap} />
    </Line>
  )
}

interface Worded extends Button {
  text?: string | number
  /** For code that sets the words. */
  textRef?: AnyRef
  icon?: PictureName
}

/** A button with a word on it. Two words need a width of 230 at least. */
export function TextButton({ text, textRef, icon, ...button }: Worded): Node {
  const { size = 'm' } = button
  const { text: letters, height, edge, width: usual } = SIZES[size]
  const room = (button.width ?? usual) - edge
  return (
    <WideKey
      name="button"
      {...button}
      words={
        <Captioned text={text} ref={textRef} icon={icon} size={letters} width={room} height={height - 14} />
      }
    />
  )
}

type Uncoloured = Omit<Worded, 'color'>

/** Leads to where something is done or had. */
export const GoButton = (button: Uncoloured): Node => <TextButton text="102385" {...button} color="blue" />

/** Hands over what the player has earned. */
export const ClaimButton = (button: Uncoloured): Node => (
  <TextButton text="102315" {...button} color="green" />
)

interface Priced extends Button {
  /** Stands above the price. */
  text?: string | number
  price?: string | number
  /** The currency; "gold" makes the button yellow. */
  icon?: PictureName
  /** For code that sets them: the price's label, the icon before it, and both together to hide them. */
  priceRef?: AnyRef
  iconRef?: AnyRef
  costRef?: AnyRef
}

/** A button that tells what it costs. */
export function PriceButton({ text, price, icon, priceRef, iconRef, costRef, ...button }: Priced): Node {
  const { size = 'l' } = button
  const { text: letters, height, edge, width: usual } = SIZES[size]
  const room = (button.width ?? usual) - edge
  const isAlone = text === undefined
  const line = letters * (isAlone ? 0.92 : 0.66)
  return (
    <WideKey
      name="button"
      {...button}
      color={icon === 'gold' ? 'yellow' : button.color}
      size={size}
      words={
        <Column gap={0}>
          {!isAlone && (
            <Title text={text} size={letters * 0.68} width={room} height={height * 0.38} name="words" />
          )}
          <Line gap={line * 0.22} height={height * 0.38} ref={costRef} name="cost">
            {(icon || iconRef) && <Picture of={icon} size={line * 1.45} ref={iconRef} name="icon" />}
            <Snug text={price} ref={priceRef} size={line} width={room - line * 1.7} name="price">
              <PriceTag />
            </Snug>
          </Line>
        </Column>
      }
    />
  )
}

// ── with signs ──

interface IconKey extends Pressed {
  icon: PictureName
  /** Cream for the small helpers at the edge: what explains, shares or marks. */
  color?: ButtonColor | 'cream'
  /** 56 or 72 wide. */
  size?: 'm' | 'l'
}

/** A square key with an icon. */
export function IconButton({ icon, color = 'blue', size = 'm', ...button }: IconKey): Node {
  const isLarge = size === 'l'
  const end = isLarge ? '_l' : ''
  return (
    <Key
      name={icon}
      {...button}
      look={`key_${color}${end}`}
      off={`key_grey${end}`}
      depth={isLarge ? 7 : 5}
      lift={isLarge ? 4 : 3}
      words={<Picture of={icon} size={isLarge ? 49 : 38} />}
    />
  )
}

/** Holds the words below an icon button, as its child: a tap on them counts too. */
export const Underneath = ({ children, ...place }: Holding): Node => (
  <Box name="underneath" {...place}>
    <BlockInput />
    {children}
  </Box>
)

export type Sign = 'close' | 'back' | 'next' | 'add' | 'plus' | 'minus' | 'fold' | 'unfold'

/** A key whose sign is part of its picture. */
export const SignButton = ({ sign, ...button }: Pressed & { sign: Sign }): Node => (
  <Key name={sign} {...button} look={sign} depth={0} lift={0} />
)

/** Closes the panel that it is in. */
export const CloseButton = ({ onClick = on(BaseUI, 'close'), children, ...button }: Pressed): Node => (
  <SignButton {...button} sign="close" onClick={onClick}>
    <QuickTaps />
    {children}
  </SignButton>
)
