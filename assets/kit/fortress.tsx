import type { Node } from '@/engine'
import { type AnyRef, Box, type Place } from './Box'
import { Picture } from './pictures'
import { Standing } from './world/things'

/** An alliance building on a patch of lawn, which is the piece's place. The code chooses it by `showStanding`. */
export const FortressOnLawn = ({ pictureRef, ...place }: Place & { pictureRef: AnyRef }): Node => (
  <Box name="fortress" {...place}>
    <Picture of="world/lawn" y={-8} />
    <Standing ref={pictureRef} />
  </Box>
)
