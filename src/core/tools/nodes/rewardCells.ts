/*
 * Turns a row of the reward table into item cells under a node. The columns are first parsed into
 * one list of rewards in a fixed order, which is then cut to the wanted length and handed on cell
 * by cell. A cell is built at once or queued as a frame task, and both ways end in the same
 * function, which checks the node and the prefab only when it runs.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { FWSAssertCaches } from '@/display/assets'
import { FRAME_TASKS, FrameTask } from '@/display/frames'
import { type Component, instantiate, type Node } from '@/engine'
import { NumUtil } from '@/framework/tool'
import { verifyNode } from '../valid'

const { RewardItemData, ResourceType } = GameDefine
/**
 * Destructuring above yields only the class as a value, so its type needs this alias.
 */
type Reward = GameDefine.RewardItemData

/** What the component `PropItem` of a cell can show. Counts below 1 stay hidden. */
export interface RewardCell {
  UpdateBuildingItem(id: number, count: number): void
  UpdateArmyItem(id: number, count: number): void
  UpdateItem(id: number, count: number): void
  UpdateRes(type: number, count: number): void
  SetClick(canClick: boolean): void
}

/** Adds a cell for each thing that a row of the table "reward" brings, up to `most` where that is above 0. */
export function AddRewardToNode(
  node: Node,
  rewardId: number | string,
  most = 0,
  canClick = true,
  showCounts = false,
  atOnce = true,
): void {
  // An unknown id adds nothing. Cells already in the node stay, so a caller that refreshes a list
  // has to empty it first.
  const row = TABLE.getTableDataById('reward', rewardId)
  if (!row) return
  const rewards: Reward[] = []
  // The order of these calls is the order of the cells, and decides what a limit cuts: with
  // building, item, gold and energy, a limit of 3 drops the energy.
  ParseRewardItem(ResourceType.Building, row.building, row.building_num, rewards)
  ParseRewardItem(ResourceType.Army, row.army_id, row.army_num, rewards)
  ParseRewardItem(ResourceType.Item, row.item, row.num, rewards)
  ParseRewardResource(ResourceType.Gold, row.gold, rewards)
  ParseRewardResource(ResourceType.Coin, row.coin, rewards)
  ParseRewardResource(ResourceType.Energy, row.energy, rewards)
  for (const reward of most > 0 ? rewards.slice(0, most) : rewards)
    addOnePropItemToTargetNode(reward, node, showCounts, canClick, atOnce)
}

/** Unless `atOnce`, the cell comes in a later frame. */
export function addOnePropItemToTargetNode(
  reward: Reward,
  node: Node,
  showCount: boolean,
  canClick: boolean,
  atOnce: boolean,
): void {
  const add = () => addCell(reward, node, showCount, canClick)
  if (atOnce) add()
  else FRAME_TASKS.addTask(new FrameTask(add, 'AddPropItem'))
}

/**
 * The node may have been destroyed while the task waited, hence the check here and not when
 * queuing. A prefab that is not in the cache means no cell, and nothing tries again.
 */
function addCell({ Type, ItemId, Count }: Reward, node: Node, showCount: boolean, canClick: boolean) {
  const prefab = FWSAssertCaches.getPrefab('ko_prefab/item/PropItem')
  if (!verifyNode(node) || !prefab) return
  const cell = instantiate(prefab)
  node.addChild(cell)
  const item = cell.getComponent<RewardCell & Component>('PropItem')!
  const count = showCount ? Count : 0
  // Resources take the last branch, with their type in place of an id, and get the real count even
  // when `showCount` is false.
  if (Type === ResourceType.Building) item.UpdateBuildingItem(ItemId, count)
  else if (Type === ResourceType.Army) item.UpdateArmyItem(ItemId, count)
  else if (Type === ResourceType.Item) item.UpdateItem(ItemId, count)
  else item.UpdateRes(Type, Count)
  item.SetClick(canClick)
}

/** Reads "101|102" with "1|5", up to the first count that is none. */
export function ParseRewardItem(
  type: number,
  ids: string | undefined,
  counts: string | undefined,
  rewards: Reward[],
): void {
  if (!ids || !counts) return
  const [idList, countList] = [ids.split('|'), counts.split('|').map(count => NumUtil.toInt(count))]
  // Lists of unequal length cannot be paired, so nothing of them is used.
  if (idList.length !== countList.length) return
  // "7|8|9" with "1|x|1" ends at index 1 and gives only 7. Without such a count the result is -1,
  // and `undefined` keeps the whole list.
  const end = countList.findIndex(count => count <= 0)
  for (const [i, id] of idList.slice(0, end < 0 ? undefined : end).entries())
    rewards.push(new RewardItemData(type, countList[i], NumUtil.toInt(id)))
}

export function ParseRewardResource(type: number, amount: number | undefined, rewards: Reward[]): void {
  if (amount && amount > 0) rewards.push(new RewardItemData(type, amount))
}
