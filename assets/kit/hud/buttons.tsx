import { Button, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { FOOT_STEP } from '@/features/hud/slots/FootBar'
import { SlotButton } from '@/features/hud/slots/SlotButton'
import { Box, type Holding } from '../Box'
import type { Handler } from '../buttons'
import { CountBadge, NewTag, RedPoint } from '../marks'
import { Picture, type PictureName } from '../pictures'
import { Title } from '../texts'
import { Preview } from './Preview'

interface Leading extends Holding {
  icon?: PictureName
  /** A text id. */
  text?: string
  onClick?: Handler
}

/** As much as the enamel takes within its rim: a caption is one short word. */
export const WORDS = 73

/** A button at the edge of the main screen: a square of enamel, unlike the round cream bubbles of the map. */
export const Feature = ({ icon, text, onClick, children, ...place }: Leading): Node => (
  <Box width={84} height={92} {...place}>
    <Button clickEvents={onClick ? [onClick] : []} />
    <Picture of="kit/side_key" y={0} name="ground">
      {icon && <Picture of={icon} size={56} y={8} name="icon" />}
    </Picture>
    {text && <Title text={text} size={20} width={WORDS} y={-30} />}
    {children}
  </Box>
)

const buttonRefs = () => ({
  face: ref(Node),
  icon: ref(Sprite),
  label: ref(Label),
  point: ref(Node),
  count: ref(Node),
  countLabel: ref(Label),
  newTag: ref(Node),
})

interface Facing {
  refs: ReturnType<typeof buttonRefs>
  y: number
  /** Size of the icon. */
  size: number
  /** Where the red marks sit. */
  corner: { x: number; y: number }
}

const Face = ({ refs, y, size, corner }: Facing): Node => (
  <Box ref={refs.face} name="face" y={y} width={size} height={size}>
    <Preview ref={refs.icon} name="icon" size={size} />
    <RedPoint ref={refs.point} {...corner} active={false} />
    <CountBadge ref={refs.count} textRef={refs.countLabel} {...corner} active={false} />
    <NewTag ref={refs.newTag} text="118733" x={corner.x - 8} y={corner.y} active={false} />
  </Box>
)

/** What the columns make of a feature's description. */
export const roundButton = prefab(() => {
  const refs = buttonRefs()
  return (
    <Feature onClick={on(SlotButton, 'onTap')}>
      <SlotButton {...refs} />
      <Face refs={refs} y={8} size={56} corner={{ x: 30, y: 22 }} />
      <Title ref={refs.label} size={20} width={WORDS} y={-30} />
    </Feature>
  )
})

/** What the foot makes of it. The icon stands out over the bar. */
export const footButton = prefab(() => {
  const refs = buttonRefs()
  return (
    <Box width={FOOT_STEP} height={116}>
      <SlotButton {...refs} />
      <Button clickEvents={[on(SlotButton, 'onTap')]} face={refs.face} />
      <Picture of="kit/foot_seam" name="seam" x={-FOOT_STEP / 2} y={-13} />
      <Face refs={refs} y={24} size={84} corner={{ x: 36, y: 34 }} />
      <Title ref={refs.label} size={21} width={FOOT_STEP - 6} y={-33} />
    </Box>
  )
})
