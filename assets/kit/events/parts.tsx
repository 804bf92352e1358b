// What the pages of the event games share.
import type { Node } from '@/engine'
import { Box, type Handler, type Holding, IconButton } from '..'
import { BELOW, WIDTH } from '../activities'

/** The room below a banner or poster. Its children stand around its middle, however tall the screen is. */
export const Below = ({ shape = 'banner', ...place }: Holding & { shape?: keyof typeof BELOW }): Node => (
  <Box name="below" width={WIDTH} top={BELOW[shape] - 6} bottom={8} {...place} />
)

/** Opens the rules; it stands on a banner's corner. */
export const RulesKey = ({ onClick }: { onClick: Handler }): Node => (
  <IconButton name="rules" icon="info" color="cream" top={12} right={12} onClick={onClick} />
)
