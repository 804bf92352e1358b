/*
 * Draws one army as a square cell that can be pressed: figure, level, count on a red badge, and
 * power along the bottom. BattleArmyItem fills these through the refs, and KeyButton on the same
 * box passes a click to its TouchEnd.
 */
import { Box, Line, Picture, Snug, Title } from '#/assets/kit'
import { UnitFigure } from '#/assets/kit/unitFigure'
import { Label, on, prefab, ref, Sprite } from '@/engine'
import { BattleArmyItem } from '@/features/battle/panel/BattleArmyItem'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // The level label goes in as armyname, so that property has just the small corner text, 50 wide,
  // to write in.
  const [power, level, count, icon] = [ref(Label), ref(Label), ref(Label), ref(Sprite)]
  return (
    <Box name="battleArmyItem" width={90} height={90}>
      <BattleArmyItem armypower={power} armyname={level} armyNumer={count} armyicon={icon} />
      <KeyButton clickEvents={[on(BattleArmyItem, 'TouchEnd')]} />
      <Picture of="kit/cell_3" size={90} />
      <UnitFigure sprite={icon} size={62} y={4} />
      <Title ref={level} size={17} width={50} x={-39} y={31} align="left" />
      <Picture of="kit/red_number" width={32} height={28} x={31} y={32}>
        <Title ref={count} size={18} width={26} y={1} />
      </Picture>
      <Line gap={1} y={-30}>
        <Picture of="power" size={20} />
        <Snug ref={power} size={19} width={60} />
      </Line>
    </Box>
  )
})
