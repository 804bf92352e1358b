import type { Node } from '@/engine'
import { type Holding, Spread } from '..'
import { BELOW, WIDTH } from '../activities'

/** The room below a banner or poster. Its children stand one below the other and fill it, however tall the screen is. */
export const Below = ({ shape = 'banner', ...place }: Holding & { shape?: keyof typeof BELOW }): Node => (
  <Spread name="below" width={WIDTH} top={BELOW[shape] - 6} bottom={8} {...place} />
)
