import { Node, SizeMode, Sprite } from '@/engine'
import { Fitted } from '@/ui/items/Fitted'
import { Box, type Holding } from '../Box'

/** Room for the picture of whatever the code chooses: a building, a thing, a sign. */
export const Preview = ({ size, ...place }: Holding & { size: number }): Node => (
  <Box {...place}>
    <Node name="fitted">
      <Fitted size={size} />
      <Node name="picture">
        <Sprite sizeMode={SizeMode.Trimmed} />
      </Node>
    </Node>
  </Box>
)
