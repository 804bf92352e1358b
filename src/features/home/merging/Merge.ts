import { GameConst, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { NET, RequestId } from '@/net'
import { MEETING } from '../items/ItemMergeShow'
import type { Movable } from '../items/Movable'
import type { HomeMap } from '../map/HomeMap'
import { ItemMergeController } from './ItemMergeController'
import { leaveLastOver } from './leaveLastOver'

type ArmyReply = Parameters<ItemMergeController['mergeArmyCallback']>[0]
type BuildingReply = Parameters<ItemMergeController['mergeBuildingCallback']>[0]

/**
 * One merge, from the drop to the server's reply. It owns its items for that time, whatever else the player does; items
 * left over afterwards return to their positions.
 */
export class Merge {
  private readonly first: Movable
  /** The table id of the items before the merge. */
  private readonly kind: number

  /**
   * All items meet at the first one. A `newcomer` is a building that the player has just chosen: it is built and merged
   * at once.
   */
  constructor(
    private readonly map: HomeMap,
    private readonly items: readonly Movable[],
    private readonly newcomer: Movable | null = null,
  ) {
    this.first = items[0]!
    this.kind = this.first.ItemId
  }

  begin(): void {
    const { first, items, newcomer } = this
    const all = newcomer ? [...items, newcomer] : items
    const place = first.OriginalPos
    for (const item of all) {
      item.merging = true
      item.SelectEnable = false
      item.Pos = item.OriginalPos
      item.HoldingDown()
      item.node.zIndex += GameConst.HOLDING_ZINDEX_OFFSET
    }
    const isPair = all.length === 2
    for (const item of all) {
      if (isPair) item.PlayMergeAnime(place, item === first ? 1 : -1)
      else if (item !== first) item.palyMergeBeforeAni(place)
    }
    this.map.cpnSetTimeout(() => this.meet(), 1000 * (isPair ? MEETING.two : MEETING.row))
  }

  private meet() {
    const { first, items, newcomer } = this
    if (newcomer?.isLive()) newcomer.node.destroy()
    for (const item of items) if (item !== first && item.isLive()) item.node.opacity = 0
    if (first.isLive()) first.PlayMergeEffect()
    if (first.ItemType === GameDefine.BaseItemType.Army) this.mergeUnits()
    else this.mergeBuildings(newcomer ? 1 : 0)
  }

  private mergeUnits() {
    const ids = this.items.map(({ ID }) => ID)
    const merge = ItemMergeController.Instance
    const done = (reply: ArmyReply) => this.end(() => merge.mergeArmyCallback(reply))
    if (!GameTools.checkCanBatchMerge())
      return NET.send(RequestId.ARMY_MERGE, { targetId: ids[0], delId: ids[1] }, done)
    NET.send(RequestId.ARMY_BATCH_MERGE, { armyIds: leaveLastOver(ids, ids.length) }, done)
  }

  private mergeBuildings(isNew: number) {
    const ids = this.items.map(({ ID }) => ID)
    const merge = ItemMergeController.Instance
    const done = (reply: BuildingReply) => this.end(() => merge.mergeBuildingCallback(reply))
    if (!GameTools.checkCanBatchMerge())
      return NET.send(RequestId.BUILDING_MERGE, { targetId: ids[0], delId: ids[1] ?? '0', isNew }, done)
    const buildingIds = leaveLastOver(ids, ids.length + isNew)
    NET.send(RequestId.BUILDING_BATCH_MERGE, { buildingIds, isNew }, done)
  }

  /** Finishes the merge. Pushes sent before the reply have already updated or removed the items. */
  private end(announce: () => boolean) {
    const { first, items, kind, map, newcomer } = this
    for (const item of items) {
      if (!item.isLive()) continue
      item.merging = false
      item.setSelfShow(true)
      item.resetPos()
    }
    const hasMerged = announce()
    if (!first.isLive()) return
    if (!hasMerged) first.endLight()
    else if (newcomer) map.BuildBuildingExpFly(kind, first.node)
    else if (first.ItemType === GameDefine.BaseItemType.Army) map.MergeArmyExpFly(kind, first.node)
  }
}
