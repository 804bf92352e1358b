/*
 * Picks the first entry of a server reward and draws an entry into an existing cell. What
 * firstPartOf returns can go straight to drawRewardPart, which needs just three of its fields; the
 * caller has to handle an empty reward first, as that yields undefined.
 */
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { RewardBaseItem } from '@/data/rewards'
import type { PropItem } from '../items'
import { RewardController } from './RewardController'

const { Item, Army, Building } = GameDefine.ResourceType

export type RewardPart = Pick<RewardBaseItem, 'rewardType' | 'configId' | 'count'>

export function firstPartOf(reward: Reward): RewardBaseItem | undefined {
  const rewards = RewardController.Instance
  return rewards.convertCommonRewardToArr(rewards.convertServerRewardToCommonReward(reward))[0]
}

/** Shows an item, a unit, a building or a resource in the cell, and returns its name. */
export function drawRewardPart(cell: PropItem, { rewardType, configId, count }: RewardPart): string {
  // A row that the table lacks leads to an empty key instead of an exception here.
  const nameIn = (table: 'item' | 'army' | 'building') =>
    LOCAL.getText(TABLE.getTableDataById(table, configId)?.name ?? '')
  // The cell may have shown another part before.
  cell.clear()
  switch (rewardType) {
    case Item:
      cell.UpdateItem(configId, count)
      return nameIn('item')
    case Army:
      cell.UpdateArmyItem(configId, count)
      return nameIn('army')
    case Building:
      cell.UpdateBuildingItem(configId, count)
      return nameIn('building')
    // Whatever is no item, unit or building is taken for a resource, and configId plays no part.
    default:
      cell.UpdateRes(rewardType, count)
      return GameTools.getResourceName(rewardType)
  }
}
