import { turn } from '#/assets/motion/clips'
import { Animation, Button, Layout, LayoutType, type Node } from '@/engine'
import { TypingLabel } from '@/ui/labels/TypingLabel'
import { type AnyRef, Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { Picture, type PictureName } from './pictures'
import { Body, Name, Snug } from './texts'

interface Said extends Holding {
  text?: string
  textRef?: AnyRef
}

/** A clock and a short time: for what takes a while. */
export const Timer = ({ text, textRef, red, ...place }: Said & { red?: boolean }): Node => (
  <Picture name="timer" {...place} of={red ? 'kit/timer_red' : 'kit/timer'}>
    <Layout paddingLeft={36} paddingRight={12} fitWidth={true} />
    <Snug text={text} ref={textRef} size={21} width={160} />
    <Picture of="clock" size={38} left={-5} y={1} />
  </Picture>
)

interface News extends Said {
  icon?: PictureName
  color?: 'red' | 'green'
}

/** Tells for a moment what has happened. Its label's node is called "Label". */
export const Toast = ({ icon, color, text, textRef, ...place }: News): Node => (
  <Picture name="toast" {...place} of={color ? `kit/toast_${color}` : 'kit/toast'}>
    <Layout paddingLeft={icon ? 12 : 28} paddingRight={28} spacingX={8} fitWidth={true} />
    {icon && <Picture of={icon} size={52} />}
    <Snug name="Label" text={text} ref={textRef} size={25} width={icon ? 440 : 500} />
  </Picture>
)

interface Speech extends Said {
  /** Leaves the bubble near its upper left corner. */
  tail?: 'left' | 'right' | 'up' | 'down'
  title?: string
  titleRef?: AnyRef
  /** Size of the letters. */
  size?: number
  /** The text understands colours. */
  rich?: boolean
}

/** What somebody says, or what a thing is. It grows downwards with its text, which its `TypingLabel` can type. */
export function Bubble({
  text,
  textRef,
  title,
  titleRef,
  tail,
  size,
  rich,
  width = 268,
  ...rest
}: Speech): Node {
  const { children, ...place } = rest
  const hasTitle = title !== undefined || titleRef !== undefined
  return (
    <Picture
      name="bubble"
      anchorY={1}
      {...place}
      of={tail ? `kit/bubble_${tail}` : 'kit/bubble'}
      width={width}
      height={100}
    >
      <Layout type={LayoutType.Vertical} paddingTop={14} paddingBottom={16} fitHeight={true} />
      {hasTitle && <Name text={title} ref={titleRef} width={width - 40} align="left" anchorX={0.5} />}
      <Body text={text} ref={textRef} size={size} rich={rich} width={width - 40} align="left" anchorX={0.5}>
        {!rich && <TypingLabel />}
      </Body>
      {children}
    </Picture>
  )
}

/** Covers the screen from wherever the tip stands, so that a tap beside the tip closes it too. */
export const CloseTip = ({ onClick }: { onClick: Handler }): Node => (
  <Box name="CloseTipsBtn" width={4000} height={4000}>
    <Button pressedScale={1} clickEvents={[onClick]} />
  </Box>
)

/** The brass key turns while the player waits. */
export const WaitSign = (place: Holding): Node => (
  <Box name="waiting" {...place} width={128} height={128}>
    <Picture of="kit/wait_dots">
      <Animation defaultClip={turn('dots', 1.2)} playOnLoad={true} />
    </Picture>
    <Picture of="kit/wait_key">
      <Animation defaultClip={turn('key', 3)} playOnLoad={true} />
    </Picture>
  </Box>
)
