import type { Id } from '#/protocol/core'
import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData } from '@/data/home'
import { EVENT } from '@/framework/events'
import { provide, service } from '@/framework/service'
import type { Reply } from '@/net'
import { tip, UI } from '@/ui'
import type { BaseItem } from '../items/BaseItem'
import type { Movable } from '../items/Movable'
import type { HomeMap } from '../map/HomeMap'
import { planSwap } from '../moving/planSwap'
import { stepsBeside } from '../moving/stepsBeside'
import { announceNewLevel } from './announceNewLevel'
import { nearestPair } from './nearestPair'
import { partnerOf } from './partnerOf'
import { equalAt, rowOf } from './rowOf'

declare module '@/framework/events' {
  interface EventValues {
    /** The id of the merge result; for a batch, all result ids, starting with the one at the drop position. */
    Building_Merge_Suc: [id: Id]
    Building_Batch_Merge_Suc: [ids: readonly Id[]]
    Army_Merge_Suc: [id: Id]
    Army_Batch_Merge_Suc: [ids: readonly Id[]]
    StopMergeAni: []
  }
}

const MERGE_FAILED = { building: '100509', army: '100508' }
const UNITS = 0

interface Merged {
  res: string
  targetId?: Id
  targetIds?: Id[]
}

/** Finds and highlights merge partners for a dragged item, and announces merge results. */
export class ItemMergeController {
  /** The merge partner under the dragged item. */
  private partner: Movable | null = null
  private dragged: BaseItem | null = null

  static get Instance(): ItemMergeController {
    return service('itemMerge')
  }

  private get map(): HomeMap | null {
    return UI.HomeMap
  }

  // ── while the player drags ──

  /** Looks for an equal item on the cells that the dragged one would take. */
  checkItemMerge(item: BaseItem, cells: readonly number[]): void {
    const partner = this.map && partnerOf(this.map, item, cells)
    if (!partner) return
    item.DragCanMerge = true
    item.MergeTargetID = partner.ID
    item.hideCanMergeAni()
    this.mergeIntersectEnter(item, partner)
  }

  private mergeIntersectEnter(item: BaseItem, partner: Movable) {
    this.partner = partner
    this.dragged = item
    partner.dragMergeIntersect(true)
    item.setSelfShow(false)
    if (!GameTools.checkCanBatchMerge()) return
    for (const other of rowOf(this.map!, partner, item as Movable))
      if (other !== item) other.palyWillMerge(partner.Pos)
  }

  /** Ends the merge preview and shows the dragged item again, if one is given. */
  mergeIntersectExit(item: BaseItem | null = null): void {
    const { partner } = this
    if (!partner) return
    this.partner = this.dragged = null
    if (partner.isLive()) partner.dragMergeIntersect(false)
    if (GameTools.checkCanBatchMerge()) EVENT.emit(EventId.StopMergeAni)
    item?.setSelfShow(true)
  }

  /** An item leaves the map. If it took part in the preview, the other one shows itself again. */
  forget(item: BaseItem): void {
    const { dragged, partner } = this
    if (item === dragged) this.mergeIntersectExit()
    else if (item === partner && dragged?.isLive()) {
      dragged.resetDragMergeData()
      dragged.lookAround()
    }
  }

  /** Hints at an equal item right beside the held one. */
  checkItemCanMerge(item: BaseItem): void {
    if (!this.map || !GameTools.checkCanBatchMerge()) return
    const beside = stepsBeside(item).map(step => item.Pos + step)
    const place = beside.find(pos => equalAt(this.map!, pos, item))
    if (place === undefined) item.hideCanMergeAni()
    else item.showCanMergeAni(place)
  }

  /** What the held item would change places with. */
  getCoinCideItem(item: BaseItem): Movable | null {
    return (this.map && planSwap(this.map, item)?.partner) ?? null
  }

  /** Where the two closest equal units (0) or buildings stand that could merge; empty when there aren't two. */
  getMinDisDoubleItem(itemId: number, armyOrBuild: number): number[] {
    const { Armys, Buildings } = DATA.UserData
    const cells =
      armyOrBuild === UNITS
        ? Armys.filter(({ ArmyId, CanBattle, isStored }) => ArmyId === itemId && CanBattle && !isStored)
        : Buildings.filter(one => one.BuildingId === itemId && one.Broken !== 1 && !trains(one))
    return nearestPair(cells.map(({ Pos }) => Pos))
  }

  // ── the server's answers ──

  /** Handles the reply to a building merge; returns true on success. */
  mergeBuildingCallback({ data }: Reply<Merged & { buidingId?: number }>): boolean {
    if (data?.res !== 'suc') return fail(MERGE_FAILED.building)
    if (data.buidingId) announceNewLevel('building', data.buidingId)
    if (data.targetIds) EVENT.emit(EventId.Building_Batch_Merge_Suc, data.targetIds)
    else if (data.targetId) EVENT.emit(EventId.Building_Merge_Suc, data.targetId)
    SOUND.playClip(SoundPath.building_merge_success)
    return true
  }

  /** The same for units, also for those that merge in a warehouse. */
  mergeArmyCallback({ data }: Reply<Merged & { armyId?: number }>): boolean {
    if (data?.res !== 'suc' || !data.armyId) return fail(MERGE_FAILED.army)
    announceNewLevel('army', data.armyId)
    const { targetIds, targetId, armyId } = data
    if (!targetIds && targetId) DATA.UserData.updateArmyById(targetId, armyId)
    for (const id of targetIds ?? (targetId ? [targetId] : [])) EVENT.emit(EventId.Army_Update, id)
    if (targetIds) EVENT.emit(EventId.Army_Batch_Merge_Suc, targetIds)
    else if (targetId) EVENT.emit(EventId.Army_Merge_Suc, targetId)
    SOUND.playClip(SoundPath.army_merge_success)
    EVENT.emit(EventId.Armys_Update)
    return true
  }
}

provide('itemMerge', () => new ItemMergeController())

const trains = ({ ProductId, CurProductNum }: BuildingData) =>
  ProductId === GameDefine.ResourceType.Army && CurProductNum > 0

function fail(text: string): false {
  tip(text)
  return false
}
