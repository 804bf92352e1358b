/*
 * Builds a unit cell with its picture, level and count, and a plaster that starts inactive as the
 * mark for showDie. ArmyIconItem gets all four parts by reference.
 */
import { Box, CellCount, Picture, Title } from '#/assets/kit'
import { UnitFigure } from '#/assets/kit/unitFigure'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { ArmyIconItem } from '@/ui/items/ArmyIconItem'

export default prefab(() => {
  // Level and count are both labels, so the types would not catch a swap in this order.
  const [level, count, icon, dead] = [ref(Label), ref(Label), ref(Sprite), ref(Node)]
  return (
    <Box name="armyitem" width={99} height={99}>
      <ArmyIconItem level={level} icon={icon} num={count} showDie={dead} />
      <Picture name="bg_icon" of="kit/cell_3" />
      <UnitFigure sprite={icon} />
      <Picture name="die" ref={dead} of="plaster" size={52} active={false} />
      <Title name="level" ref={level} size={19} width={80} x={-42} y={33} align="left" />
      <CellCount ref={count} />
    </Box>
  )
})
