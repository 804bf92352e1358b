import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Node } from '@/engine'
import { type Hears, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { offerCoins } from '@/ui/shortages/offerCoins'
import type { Movable } from '../items/Movable'
import { ItemMergeController } from '../merging/ItemMergeController'
import { Merge } from '../merging/Merge'
import { rowOf } from '../merging/rowOf'
import { checkScienceLimit, type OnLimit } from '../merging/scienceLimit'
import { afterUnitMerge } from '../merging/tutorialMerges'
import { isBought } from '../placing/orderBuilding'
import type { HomeMap } from './HomeMap'

const { Army } = GameDefine.BaseItemType
const BUSY = '100200'
const LEVEL_TOO_LOW = '101088'
/** Late houses take their row along after so many seconds: only then has the preview replaced the dragged one. */
const ROW_SEEN = 0.5
/** Power flies so many seconds after the experience has. */
const POWER_LATER = 0.6

/** Starts the merge of dropped items and shows its result. */
export class MapMerging {
  static readonly hears: Hears = hearing<HomeMap>({
    Building_Merge_Suc: 'buildingMergeSuc',
    Building_Batch_Merge_Suc: 'buildingBatchMergeSuc',
    Army_Merge_Suc: 'armyMergeSuc',
    Army_Batch_Merge_Suc: 'armyBatchMergeSuc',
  })

  // ── the drop ──

  /** Handles the drop of an item onto an equal one. */
  _processMerge(this: HomeMap, item: Movable): void {
    const partner = this.takePartner(item)
    const refusals = partner ? refusalsOf(item, partner) : []
    for (const text of refusals) UI.ShowTips(text)
    if (!partner || refusals.length > 0) {
      if (!this.changeDoubleItemsPos(item)) this.putBack(item)
    } else if (!this.isMeant(item) || !this.mergeWithinLimit(item, partner)) this.putBack(item)
  }

  /**
   * Houses fill the late island, so who wants to look around has one in his hand. Where two of them earn more than the
   * one that they become, a drop merges them only if the finger has stopped.
   */
  private isMeant(this: HomeMap, item: Movable): boolean {
    return !item.earnsLessMerged() || this.stillFinger.hasStopped
  }

  /** Handles the same drop for a building still being placed: it is built and merged in one step, or discarded. */
  _processBuildingAndMerge(this: HomeMap, item: Movable): void {
    const partner = this.takePartner(item)
    const [refusal] = partner ? refusalsOf(item, partner) : []
    if (refusal) UI.ShowTips(refusal)
    else if (partner && !canPayFor(item.ItemId)) offerCoins()
    else if (partner && this.mergeWithinLimit(item, partner)) return this.endFirstBuild(item.ItemId)
    item.node.destroy()
  }

  /** Returns the merge partner under the item and ends its preview. */
  private takePartner(this: HomeMap, item: Movable): Movable | null {
    const id = item.MergeTargetID
    ItemMergeController.Instance.mergeIntersectExit(item)
    item.resetDragMergeData()
    return item.ItemType === Army ? this.getArmyItemByID(id) : this.getBuildingItemById(id)
  }

  /**
   * Returns false when research doesn't allow the merge. If the player then completes the research, the merge follows
   * automatically.
   */
  private mergeWithinLimit(this: HomeMap, item: Movable, partner: Movable): boolean {
    const check =
      item.ItemType === Army ? this.CheckMergeArmyScienceEnough : this.CheckMergeBuildingScienceEnough
    const hasSeenRow = !item.earnsLessMerged() || this.stillFinger.rest >= ROW_SEEN
    const takesRow = hasSeenRow && GameTools.checkCanBatchMerge()
    let hasBegun = false
    check.call(this, item.ItemId, isEnough => {
      hasBegun = isEnough && this.merge(item, partner, takesRow)
    })
    return hasBegun
  }

  private merge(this: HomeMap, item: Movable, partner: Movable, takesRow: boolean): boolean {
    if (!item.isLive() || !partner.isLive() || partner.isTaken()) return false
    const pair = item.isInServer() ? [partner, item] : [partner]
    new Merge(this, takesRow ? rowOf(this, partner, item) : pair, item).begin()
    return true
  }

  /** Whether research allows merging this building. The callback may run later, once the research is done. */
  CheckMergeBuildingScienceEnough(this: HomeMap, buildingId: number, callback: OnLimit = () => {}): boolean {
    return checkScienceLimit(this, 'building', buildingId, callback)
  }

  CheckMergeArmyScienceEnough(this: HomeMap, armyId: number, callback: OnLimit = () => {}): boolean {
    return checkScienceLimit(this, 'army', armyId, callback)
  }

  // ── merge results ──

  buildingMergeSuc(this: HomeMap, id: Id): void {
    this.buildingBatchMergeSuc([id])
  }

  /** `ids` are the buildings left after a batch merge; the first is always a merge result. */
  buildingBatchMergeSuc(this: HomeMap, ids: readonly Id[]): void {
    celebrate(ids.map(id => this.getBuildingItemById(id)))
  }

  armyMergeSuc(this: HomeMap, id: Id): void {
    this.armyBatchMergeSuc([id])
  }

  armyBatchMergeSuc(this: HomeMap, ids: readonly Id[]): void {
    afterUnitMerge(this, celebrate(ids.map(id => this.getArmyItemByID(id))))
  }

  /** Flies the gains for constructing this building from the node to the counters. */
  BuildBuildingExpFly(buildingId: number, node: Node): void {
    const row = TABLE.getTableDataById('building', buildingId)
    if (row) flyGains(node, row.power, row.build_coin)
  }

  /** Flies the gains for merging two units of this id to the counters. */
  MergeArmyExpFly(armyId: number, node: Node): void {
    const row = TABLE.getTableDataById('army', armyId + 1)
    if (row) flyGains(node, row.power_new, row.upgrade_coin)
  }
}

/** Plays the success effect where the items have met, and returns all results without an unmerged leftover. */
function celebrate<Item extends Movable>(left: readonly (Item | null)[]): Item[] {
  const merged = left.filter((item): item is Item => item !== null && item.ItemId === left[0]?.ItemId)
  merged[0]?.showMergeSucAni()
  return merged
}

/** Whether the player has the coins for a building from the build bar; one in a box is free. */
const canPayFor = (buildingId: number) =>
  !isBought(buildingId, null) || GameTools.BuildBuildingCheck(buildingId) === ''

/** All reasons against the merge, as texts for the player. */
function refusalsOf(item: Movable, partner: Movable): string[] {
  const level = item.mergeLevelLimit()
  const busy = [item, partner].filter(one => one.isArmyBuildingAndProducting())
  return [...(level > 0 ? [LOCAL.getText(LEVEL_TOO_LOW, level)] : []), ...busy.map(() => LOCAL.getText(BUSY))]
}

function flyGains(node: Node, power: number, coins: number) {
  service('resFly').Fly(node, { power }, { delay: POWER_LATER })
  GameTools.AddCoinCostExp(coins, node)
}
