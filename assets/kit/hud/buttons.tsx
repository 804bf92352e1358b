import { Button, Node, ref } from '@/engine'
import { Box, type Holding } from '../Box'
import type { Handler } from '../buttons'
import { Picture, type PictureName } from '../pictures'
import { Title } from '../texts'

interface Leading extends Holding {
  icon?: PictureName
  /** A text id. */
  text?: string
  onClick?: Handler
}

/** A round button at the edge of the main screen. */
export const Feature = ({ icon, text, onClick, children, ...place }: Leading): Node => (
  <Box width={84} height={88} {...place}>
    <Button clickEvents={onClick ? [onClick] : []} />
    <Picture of="kit/feature" y={6} name="ground">
      {icon && <Picture of={icon} size={56} y={6} name="icon" />}
    </Picture>
    {text && <Title text={text} size={20} width={88} y={-32} />}
    {children}
  </Box>
)

/** From the middle of one button on the bar along the foot to the next. */
const FOOT_STEP = 106.4

interface Footing extends Leading {
  /** From the left, 0 to 5. */
  place: number
  /** Of the icon. */
  size?: number
}

/** A button on the bar along the foot. Its icon stands out over the bar, and `children` around it. */
export function FootButton({ icon, text, onClick, place, size = 80, children, ...rest }: Footing): Node {
  const face = ref(Node)
  return (
    <Box {...rest} x={(place - 2.5) * FOOT_STEP} width={FOOT_STEP} height={116}>
      <Button clickEvents={onClick ? [onClick] : []} face={face} />
      <Box ref={face} name="face" y={24} width={size} height={size}>
        <Picture of={icon} size={size} name="icon" />
        {children}
      </Box>
      <Title text={text} size={21} width={FOOT_STEP - 6} y={-38} />
    </Box>
  )
}
