/*
 * Picks the picture for a science: that of the building or army unit its `para` points to, or else
 * one named after its group.
 */
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Sprite } from '@/engine'

const { BuildBuilding, MergeBuilding, MergeArmy } = GameDefine.ScienceType

/** Research on a building or a unit shows that. */
export function UpdateScienceIcon(
  row: RowOf<'science'> | undefined,
  sprite: Sprite,
  callback?: () => void,
  showBuilding = GameTools.UpdateBuildingIcon,
): void {
  // Without a row the sprite keeps its picture and the callback is not called.
  if (!row) return
  const { type, para, group_id } = row
  if (type === BuildBuilding || type === MergeBuilding)
    showBuilding(TABLE.getTableDataById('building', para), sprite, callback)
  else if (type === MergeArmy)
    GameTools.UpdateArmyIcon(TABLE.getTableDataById('army', para), sprite, callback)
  else GameTools.setSpriteFrame(`UI/ko_common/science_group_${group_id}`, sprite, callback)
}
