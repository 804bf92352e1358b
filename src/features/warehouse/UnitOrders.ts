/*
 * Carries out the orders of a warehouse slot: merging two units, putting one out on the map,
 * dismissing it or healing it. Each method checks what it can locally and then sends a request;
 * none changes the unit data itself. Merging and putting out need the home map and do nothing
 * without it.
 */
import { GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { ArmyData } from '@/data/home'
import { canHealByVideo, checkScienceLimit, countVideo } from '@/features/home'
import type { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'
import { Asker } from '@/ui/controls'

const { Land, Sea, Air } = GameDefine.ArmyType
/** A unit that is put out stands near the building of this row. */
const STORE_BUILDINGS: Record<number, number> = {
  [Land]: firstOf(BuildingGroup.LAND_STORE),
  [Sea]: firstOf(BuildingGroup.SEA_STORE),
  [Air]: firstOf(BuildingGroup.AIR_STORE),
}

/** What the player can do with one stored unit. The changes arrive as pushes. */
export class UnitOrders {
  private readonly asker: Asker

  constructor(private readonly view: ComponentBase) {
    this.asker = new Asker(view)
  }

  /** The dragged unit survives, one level higher. */
  merge(dragged: ArmyData, other: ArmyData): void {
    const map = UI.HomeMap
    if (!map) return
    // The unit that was dropped on is the one deleted; the dragged one is the target.
    const params = { buildId: other.WarehouseId, delId: other.Id, targetId: dragged.Id }
    const merge = (isAllowed: boolean) => {
      if (!isAllowed) return
      NET.send(RequestId.ARMY_WAREHOUSE_MERGE, params, reply => service('itemMerge').mergeArmyCallback(reply))
    }
    checkScienceLimit(map, 'army', other.ArmyId, merge, true)
  }

  putOut(unit: ArmyData, done: () => void): void {
    const map = UI.HomeMap
    // A type without a store building looks up id 0; if no building is found, the order ends
    // silently.
    const store = map?.getBuildingItemByItemId(STORE_BUILDINGS[unit.Data.type] ?? 0)?.BuildingData
    if (!map || !store) return
    const place = map.GetFreePosForArmy(store.Pos, unit.ArmyId)
    if (place < 0) return tip('warehouse_no_place')
    const { x, y } = GameTools.getMapPosByPosId(place)
    // Each unit once, and each onto another cell.
    if (this.asker.holdsBack(unit.Id)) return
    // Taken before sending, so that the returned callback can run with every answer, while `done`
    // is left to `draw`.
    const placed = map.awaitPosForArmy(place, unit.ArmyId)
    this.asker
      .send(RequestId.MOVE_ARMY_OUT_WAREHOUSE, { id: unit.Id, x, y }, unit.Id)
      .always(placed)
      .draw(done)
  }

  dismiss({ Id: id }: ArmyData): void {
    // Sent only once the question is answered, or at once when it is silenced.
    const SureDel = () => this.asker.send(RequestId.DELETE_ARMY, { id })
    askUnlessSilenced('ConfirmDelHelp', LOCAL.getText('100215'), this.view, SureDel)
  }

  heal({ Id, ArmyId }: ArmyData): void {
    const DelayRecoverArmy = () => void this.asker.send(RequestId.ARMY_HELP, { armyId: Id })
    // Without a video to offer, the request goes out directly. Otherwise the panel receives it as
    // a callback. Its `armyId` is the unit's own Id, not the table row.
    if (!canHealByVideo() || GameTools.CheckVideoShowMax(false)) return DelayRecoverArmy()
    UI.OpenUI('VideoTreatSoldierPanel', Id, ArmyId, countVideo, DelayRecoverArmy)
  }
}
