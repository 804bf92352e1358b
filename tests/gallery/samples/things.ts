/*
 * Opens detail panels for goods, units, buildings and resources, and some small popups beside
 * them. Items are found by their type in the table, so those samples need no fixed item id.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { UI, UITYPEPOP } from '@/ui'

const { ItemType, ResourceType } = GameDefine
/**
 * Takes the first id that the table gives for this type; the type needs at least one row.
 */
const itemOf = (type: GameDefine.ItemType) => Number(TABLE.getTableIdByKeyValue('item', 'type', type)![0])
/**
 * Without act the panel gets null; only the part passes a function, though an empty one.
 */
const about = (id: number, kind: number, act: (() => void) | null = null) =>
  UI.OpenUI('PropDetailPanel', UI.popLayer, id, kind, 0, act)
const prize = { nam: 'Rusty', icon: 'UI/ko_icon_army/army_land_3', type: 0 } as const

export default {
  'A skill book': () => about(itemOf(ItemType.HERO_SKILL), ResourceType.Item),
  'A part': () => about(itemOf(ItemType.PowerItem), ResourceType.Item, () => {}),
  'A unit': () => about(10_007, ResourceType.Army),
  'A building': () => about(1703, ResourceType.Building),
  'Rare earth': () => about(ResourceType.Soil, ResourceType.Soil),
  'A few words': () => UI.OpenUI('DetailDesPanel', UI.popLayer, '100017', '100065'),
  'Use or buy': () => UI.OpenUI('UseItemCommonPanel', [600_001, 510_001, 510_011]),
  'Short of gold': () =>
    UI.OpenUI(
      'FreeGoldPanel',
      () => {},
      () => {},
    ),
  'A prize': () => UI.OpenUI('RewardItemPanel', { type: UITYPEPOP.REWARDITEM, data: prize }),
}
