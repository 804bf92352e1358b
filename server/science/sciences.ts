import science from '#/content/tables/science/science'
import { GameDefine } from '@/core/const'
import { slice } from '../core/Player'
import { progressOf } from '../player/progress'

/** The level that a player has learned in each group, as its row. Ready-made players have learned what they may,
 * except the building merges that their last level opened. */
export const sciencesOf = slice(player => {
  const learned = new Map<number, number>()
  if (player.kind === 'new') return learned
  const { level } = progressOf(player)
  for (const { id, group_id, type, unlock_level } of science.rows)
    if (unlock_level < level || (unlock_level === level && type !== GameDefine.ScienceType.MergeBuilding))
      learned.set(group_id, id)
  return learned
})
