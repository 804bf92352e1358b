/*
 * Fills the map's nodes with items built from `VisitData` instead of the player's own data, and
 * offers two ways to leave. The snapshot is walked once per type, and each matching entry becomes
 * an obstacle, a unit or a building.
 */
import { PROCE } from '@/boot/modes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { PointData, type PTData } from '@/data/home'
import { service } from '@/framework/service'
import { BuildingItem } from '../buildings/BuildingItem'
import { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'

const { Board, Building, Obstacle } = GameDefine.MapPointType
/** The snapshot's mark for units. */
const UNIT = 2

/** Another player's island, drawn once from a snapshot: it can be looked at, not touched. */
export class MapVisit {
  InitVisitHomeMap(this: HomeMap): void {
    this.vnBuildingObstacleNode.destroyChildren()
    this.BuildingNode.destroyChildren()
    // The order matters: a point holding both a building and a unit gets its building first,
    // because units come in the last pass.
    for (const type of [Building, Board, Obstacle, UNIT]) this.AddVisitMapItems(type)
  }

  AddVisitMapItems(this: HomeMap, type: number): void {
    // Without a snapshot the loop runs zero times, so the cleared map stays empty.
    for (const record of DATA.UserData.VisitData?.data ?? []) {
      const point = new PointData()
      point.UpdateData(record)
      if (!point.IM) continue
      for (const thing of point.DataList) if (thing.Type === type) this.addVisited(point, thing)
    }
  }

  private addVisited(this: HomeMap, point: PointData, thing: PTData) {
    const pos = point.PosId
    if (thing.Type === Obstacle) this.AddObstacleToMap(point)
    else if (thing.Type === UNIT) {
      const unit = this.makeItem(ArmyItem, this.BuildingNode)
      unit?.UpdateJsonItem(thing)
      if (unit) this.placeItem(unit, pos)
    } else {
      // Boards also land here, as building items that need `BoardUpdate` once placed.
      const building = this.makeItem(BuildingItem, this.BuildingNode)
      if (!building) return
      // Its place decides on its look.
      building.OriginalPos = pos
      building.UpdateJsonItem(thing)
      this.placeItem(building, pos)
      if (thing.Type === Board) building.BoardUpdate(pos)
    }
  }

  BackToHome(): void {
    PROCE.Run(PROCE.Home)
  }

  BackToWorld(): void {
    // Missing client data compares as false and leads to 'NONE'.
    const isFromRank = DATA.UserData.VisitClientData?.fromPanel === 'PowerRankPanel'
    service('worldTodo').gotoWorldAndDo(isFromRank ? 'POWER_RANK' : 'NONE')
  }
}
