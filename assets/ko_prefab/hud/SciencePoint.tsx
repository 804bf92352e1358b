/*
 * Draws a small up arrow, set off to the upper left of its parent, and gives its node to the
 * component.
 */
import { Box, Picture } from '#/assets/kit'
import { Node, prefab, ref } from '@/engine'
import { BuildingBtnSciencePoint } from '@/features/home/widgets/BuildingBtnSciencePoint'

export default prefab(() => {
  const arrow = ref(Node)
  return (
    <Box x={-34} y={14}>
      <BuildingBtnSciencePoint jiantou={arrow} />
      <Picture name="jiantou" ref={arrow} of="up" size={34} />
    </Box>
  )
})
