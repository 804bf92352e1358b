import { BlockInput, type Node } from '@/engine'
import { Box, FILL, type Holding } from './Box'
import { type Handler, TextButton } from './buttons'
import { Paper, Veil } from './frames'
import { Line } from './lines'
import { Picture } from './pictures'
import { Quiet } from './texts'

interface Sheet extends Holding {
  title: string
  /** The sheet's component. */
  sheet: unknown
  /** The button beside "Cancel". */
  action: Node
  onCancel: Handler
}

/** Plainer than the game's own panels, since it stands for one of the phone's. */
export const PhoneSheet = ({ title, sheet, action, onCancel, children, ...place }: Sheet): Node => (
  <Box {...place} {...FILL}>
    {sheet}
    <Veil />
    <Paper width={600} height={440} bottom={20}>
      <BlockInput />
      <Quiet text={title} size={22} top={22} />
      <Picture of="kit/divider" width={540} top={62} />
      {children}
      <Line bottom={28} height={78} gap={20}>
        <TextButton name="cancel" text="store_cancel" color="blue" size="l" onClick={onCancel} />
        {action}
      </Line>
    </Paper>
  </Box>
)
