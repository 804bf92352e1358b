import { hop } from '#/assets/motion/clips'
import { Animation, type Node } from '@/engine'
import { Box } from '../Box'
import { unitsOf } from '../world/MarchColumn'

/** A column that marches on the spot. `look` is the folder of its pictures. */
export const MarchPreview = ({ look }: { look: string }): Node => (
  <Box name={look} y={-12}>
    {unitsOf(look, 'rightbottom').map((unit, place) => (
      <Box>
        <Animation defaultClip={hop('march', (place % 3) / 2)} playOnLoad={true} />
        {unit}
      </Box>
    ))}
  </Box>
)
