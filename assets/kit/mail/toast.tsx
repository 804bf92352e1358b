import { pop } from '#/assets/motion/clips'
import { Animation, type Node, type Ref } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { Box, type Handler, type Holding, Picture } from '..'

const [WIDTH, HEIGHT] = [400, 88]

/** Where a notice of the main screen appears. `bottom` is its height above the screen's lower edge. */
export const ToastPlace = ({ anim, children, ...place }: Holding & { anim: Ref<Animation> }): Node => (
  <Box width={WIDTH} height={HEIGHT} {...place}>
    <Animation ref={anim} clips={[pop('ui_mail_att')]} />
    {children}
  </Box>
)

export const ToastPlate = ({ onClick, children, ...place }: Holding & { onClick: Handler }): Node => (
  <Picture {...place} of="kit/row" width={WIDTH} height={HEIGHT}>
    <KeyButton clickEvents={[onClick]} />
    {children}
  </Picture>
)
