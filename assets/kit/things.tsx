import Cell from '#/assets/ko_prefab/item/PropItem'
import { instantiate, type Node } from '@/engine'
import { Box, type Holding } from './Box'

/**
 * The cell that code fills with an item, a resource, a unit or a building. `ref(PropItem)` refers to it.
 * Import it from this file: the kit's index can't export it, because the cell's prefab is made of the kit.
 */
export const Thing = ({ width = 99, children, ...place }: Holding): Node => (
  <Box name="thing" {...place} width={width} height={width}>
    <Box name="face" scale={width / 99}>
      {instantiate(Cell)}
      {children}
    </Box>
  </Box>
)
