import type { Node } from '@/engine'
import { Box, type Holding } from '..'
import { BELOW, WIDTH } from '../activities'

/** The room below a banner or poster. Its children stand around its middle, however tall the screen is. */
export const Below = ({ shape = 'banner', ...place }: Holding & { shape?: keyof typeof BELOW }): Node => (
  <Box name="below" width={WIDTH} top={BELOW[shape] - 6} bottom={8} {...place} />
)
