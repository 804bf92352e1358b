/*
 * Draws one army in a battle report as a 99 by 99 cell with figure, level and count.
 * NBPWidgetArmyCell fills it through the refs.
 */
import { Box, CellCount, Picture, Title } from '#/assets/kit'
import { UnitFigure } from '#/assets/kit/unitFigure'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { NBPWidgetArmyCell } from '@/features/mail/report/widgets/NBPWidgetArmyList'

export default prefab(() => {
  // The cross and the plaster have the same centre at 32, 32, so showing both would lay one over
  // the other. The count label is handed over as armyWounded.
  const [icon, level, count, dead, wounded] = [ref(Sprite), ref(Label), ref(Label), ref(Node), ref(Node)]
  return (
    <Box name="PrefabNBattleMailArmyCell" width={99} height={99}>
      <NBPWidgetArmyCell
        armyIcon={icon}
        armyLevel={level}
        armyWounded={count}
        iconDead={dead}
        iconRepair={wounded}
      />
      <Picture of="kit/cell_1" />
      <UnitFigure sprite={icon} />
      <Picture name="dead" ref={dead} of="cross" size={38} x={32} y={32} />
      <Picture name="wounded" ref={wounded} of="plaster" size={42} x={32} y={32} />
      <Title ref={level} size={19} width={58} x={-42} y={33} align="left" />
      <CellCount ref={count} />
    </Box>
  )
})
