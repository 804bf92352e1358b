import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Id } from '@/data/store'
import type { Node } from '@/engine'
import { type Hears, hearing } from '@/framework/events'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import type { Movable } from '../items/Movable'
import { ItemMergeController } from '../merging/ItemMergeController'
import { Merge } from '../merging/Merge'
import { rowOf } from '../merging/rowOf'
import { checkScienceLimit, type OnLimit } from '../merging/scienceLimit'
import { afterUnitMerge } from '../merging/tutorialMerges'
import type { HomeMap } from './HomeMap'

const { Army } = GameDefine.BaseItemType
const BUSY = '100200'
const LEVEL_TOO_LOW = '101088'
/** Power flies so many seconds after the experience has. */
const POWER_LATER = 0.6

/** Merges what the player has put together, and shows what has become of it. */
export class MapMerging {
  static readonly hears: Hears = hearing<HomeMap>({
    Building_Merge_Suc: 'buildingMergeSuc',
    Building_Batch_Merge_Suc: 'buildingBatchMergeSuc',
    Army_Merge_Suc: 'armyMergeSuc',
    Army_Batch_Merge_Suc: 'armyBatchMergeSuc',
  })

  // ── the drop ──

  /** The player has dropped an item onto its equal. */
  _processMerge(this: HomeMap, item: Movable): void {
    const partner = this.takePartner(item)
    const refusals = partner ? refusalsOf(item, partner) : []
    for (const text of refusals) UI.ShowTips(text)
    if (!partner || refusals.length > 0) {
      if (!this.changeDoubleItemsPos(item)) this.putBack(item)
    } else if (!this.mergeWithinLimit(item, partner)) this.putBack(item)
  }

  /** The same for a building that he has only chosen: it is built and merged at once, or goes. */
  _processBuildingAndMerge(this: HomeMap, item: Movable): void {
    const partner = this.takePartner(item)
    const [refusal] = partner ? refusalsOf(item, partner) : []
    if (refusal) UI.ShowTips(refusal)
    if (!partner || refusal || !this.mergeWithinLimit(item, partner)) item.node.destroy()
  }

  /** The item that shows what the merge would bring; it stops doing so. */
  private takePartner(this: HomeMap, item: Movable): Movable | null {
    const id = item.MergeTargetID
    ItemMergeController.Instance.mergeIntersectExit(item)
    item.resetDragMergeData()
    return item.ItemType === Army ? this.getArmyItemByID(id) : this.getBuildingItemById(id)
  }

  /** False when research doesn't allow it. The player may be on his way to learn it: then the merge comes by itself. */
  private mergeWithinLimit(this: HomeMap, item: Movable, partner: Movable): boolean {
    const check =
      item.ItemType === Army ? this.CheckMergeArmyScienceEnough : this.CheckMergeBuildingScienceEnough
    let hasBegun = false
    check.call(this, item.ItemId, isEnough => {
      hasBegun = isEnough && this.merge(item, partner)
    })
    return hasBegun
  }

  private merge(this: HomeMap, item: Movable, partner: Movable): boolean {
    if (!item.isLive() || !partner.isLive() || partner.isTaken()) return false
    const isNew = !item.isInServer()
    const items = GameTools.checkCanBatchMerge()
      ? rowOf(this, partner, item)
      : isNew
        ? [partner]
        : [partner, item]
    new Merge(this, items, isNew ? item : null).begin()
    return true
  }

  /** Whether research allows to merge buildings of this id; the callback may come later, when he has learned it. */
  CheckMergeBuildingScienceEnough(this: HomeMap, buildingId: number, callback: OnLimit = () => {}): boolean {
    return checkScienceLimit(this, 'building', buildingId, callback)
  }

  CheckMergeArmyScienceEnough(this: HomeMap, armyId: number, callback: OnLimit = () => {}): boolean {
    return checkScienceLimit(this, 'army', armyId, callback)
  }

  // ── what has become of it ──

  buildingMergeSuc(this: HomeMap, id: Id): void {
    this.buildingBatchMergeSuc([id])
  }

  /** All that are left, the first of which is sure to have merged. */
  buildingBatchMergeSuc(this: HomeMap, ids: readonly Id[]): void {
    celebrate(ids.map(id => this.getBuildingItemById(id)))
  }

  armyMergeSuc(this: HomeMap, id: Id): void {
    this.armyBatchMergeSuc([id])
  }

  armyBatchMergeSuc(this: HomeMap, ids: readonly Id[]): void {
    afterUnitMerge(this, celebrate(ids.map(id => this.getArmyItemByID(id))))
  }

  /** What building one of these brings flies from the node to the counters. */
  BuildBuildingExpFly(buildingId: number, node: Node): void {
    const row = TABLE.getTableDataById('building', buildingId)
    if (row) flyGains(node, row.power, row.build_coin)
  }

  /** What merging two units of this id brings. */
  MergeArmyExpFly(armyId: number, node: Node): void {
    const row = TABLE.getTableDataById('army', armyId + 1)
    if (row) flyGains(node, row.power_new, row.upgrade_coin)
  }
}

/** One may have been left over: it is still what it was. */
function celebrate<Item extends Movable>(left: readonly (Item | null)[]): Item[] {
  const merged = left.filter((item): item is Item => item !== null && item.ItemId === left[0]?.ItemId)
  for (const item of merged) item.showMergeSucAni()
  return merged
}

/** All that is in the way, as the player reads it. */
function refusalsOf(item: Movable, partner: Movable): string[] {
  const level = item.mergeLevelLimit()
  const busy = [item, partner].filter(one => one.isArmyBuildingAndProducting())
  return [...(level > 0 ? [LOCAL.getText(LEVEL_TOO_LOW, level)] : []), ...busy.map(() => LOCAL.getText(BUSY))]
}

function flyGains(node: Node, power: number, coins: number) {
  findService('resFly')?.Fly(node, { power }, 1, POWER_LATER)
  GameTools.AddCoinCostExp(coins, node)
}
