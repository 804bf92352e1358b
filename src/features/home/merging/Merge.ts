import { GameConst, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { NET, RequestId } from '@/net'
import { PAIR_TIME } from '../items/ItemMergeShow'
import type { Movable } from '../items/Movable'
import { itemPoint } from '../items/places'
import type { HomeMap } from '../map/HomeMap'
import { ItemMergeController } from './ItemMergeController'
import { leaveLastOver } from './leaveLastOver'

type ArmyReply = Parameters<ItemMergeController['mergeArmyCallback']>[0]
type BuildingReply = Parameters<ItemMergeController['mergeBuildingCallback']>[0]

/** Seconds from the drop: a batch gathers, asks the server, and comes back if there is still no answer. */
const BATCH = { gather: 0.1, ask: 0.6, back: 2.1 }

/**
 * One merge, from the drop to the server's reply. It owns its items for that time, whatever else the player does; items
 * left over afterwards return to their positions.
 */
export class Merge {
  private readonly first: Movable
  /** The table id of the items before the merge. */
  private readonly kind: number
  private readonly isBatch: boolean
  private hasScattered = false
  private arrived = () => {}

  /**
   * All items meet at the first one. The dragged item may be a building that the player has just chosen: it is not among
   * the items, and is built and merged at once.
   */
  constructor(
    private readonly map: HomeMap,
    private readonly items: readonly Movable[],
    private readonly dragged: Movable,
  ) {
    this.first = items[0]!
    this.kind = this.first.ItemId
    this.isBatch = items.length > 2
  }

  private get isNew() {
    return !this.items.includes(this.dragged)
  }

  begin(): void {
    const { dragged, first, items, kind, map } = this
    for (const item of items) {
      item.merging = true
      item.SelectEnable = false
      item.Pos = item.OriginalPos
      item.HoldingDown()
      item.node.zIndex += GameConst.HOLDING_ZINDEX_OFFSET
    }
    if (this.isNew) {
      this.arrived = map.awaitNewBuilding(kind)
      dragged.node.destroy()
    }
    if (this.isBatch) {
      this.after(BATCH.gather, () => this.gather())
      this.after(BATCH.ask, () => this.ask())
      this.after(BATCH.back, () => this.scatter())
    } else if (this.isNew) this.ask()
    else {
      for (const item of items) item.PlayMergeAnime(first.Pos, item === first ? 1 : -1)
      this.after(PAIR_TIME, () => this.ask())
    }
  }

  private after(seconds: number, step: () => void) {
    this.map.cpnSetTimeout(step, 1000 * seconds)
  }

  /** The dragged item lies at the meeting place already. */
  private gather() {
    const { dragged, first, items } = this
    for (const item of items) if (item !== dragged && item.isLive()) item.palyMergeBeforeAni(first.Pos)
  }

  /** Once, with the answer or before a late one, the items that are left return to their cells. */
  private scatter() {
    if (!this.isBatch || this.hasScattered) return
    this.hasScattered = true
    for (const item of this.items) {
      if (!item.isLive()) continue
      item.node.position = itemPoint(item.Pos)
      item.palyMergeAfterAni(this.first.Pos)
    }
  }

  private ask() {
    if (this.first.ItemType === GameDefine.BaseItemType.Army) this.mergeUnits()
    else this.mergeBuildings(this.isNew ? 1 : 0)
  }

  private mergeUnits() {
    const ids = this.items.map(({ ID }) => ID)
    const merge = ItemMergeController.Instance
    const done = (reply: ArmyReply) => this.end(() => merge.mergeArmyCallback(reply))
    if (!GameTools.checkCanBatchMerge())
      return NET.send(RequestId.ARMY_MERGE, { targetId: ids[0]!, delId: ids[1]! }, done)
    NET.send(RequestId.ARMY_BATCH_MERGE, { armyIds: leaveLastOver(ids, ids.length) }, done)
  }

  private mergeBuildings(isNew: number) {
    const ids = this.items.map(({ ID }) => ID)
    const merge = ItemMergeController.Instance
    const done = (reply: BuildingReply) => this.end(() => merge.mergeBuildingCallback(reply))
    if (!GameTools.checkCanBatchMerge())
      return NET.send(RequestId.BUILDING_MERGE, { targetId: ids[0]!, delId: ids[1] ?? '0', isNew }, done)
    const buildingIds = leaveLastOver(ids, ids.length + isNew)
    NET.send(RequestId.BUILDING_BATCH_MERGE, { buildingIds, isNew }, done)
  }

  /** Finishes the merge. Pushes sent before the reply have already updated or removed the items. */
  private end(announce: () => boolean) {
    const { first, items, kind, map } = this
    this.arrived()
    this.scatter()
    for (const item of items) {
      if (!item.isLive()) continue
      item.merging = false
      item.setSelfShow(true)
      item.resetPos()
    }
    const hasMerged = announce()
    if (!hasMerged || !first.isLive()) return
    if (this.isNew) map.BuildBuildingExpFly(kind, first.node)
    else if (first.ItemType === GameDefine.BaseItemType.Army) map.MergeArmyExpFly(kind, first.node)
  }
}
