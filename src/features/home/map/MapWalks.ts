import type { ArmyRecord } from '#/protocol/home'
import { EventId, GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  delay,
  distance,
  instantiate,
  moveTo,
  Node,
  type Point,
  parallel,
  point,
  runAction,
  scaleTo,
  sequence,
} from '@/engine'
import { type Hears, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { itemPoint } from '../items/places'
import { withPrefab } from '../items/withPrefab'
import type { HomeMap } from './HomeMap'

/** Pixels a second. */
const SPEED = 100
/** Below the middle of the building's top cell, where its door is. */
const DOOR = -45
const GROWTH = 0.5
const FIRST_UNITS = 4

/** Where a walk leads, and when it begins. */
interface Walk {
  from: Point
  to: Point
  wait: number
  arrive(): void
}

/** Walks new units from the building that trained them to their cells. */
export class MapWalks {
  static readonly hears: Hears = hearing<HomeMap>({ [EventId.Army_Move]: 'ArmyMove' })

  /** The unit's item already exists; it is refreshed when the walk ends. */
  ArmyMove(this: HomeMap, record: ArmyRecord): void {
    const { GuideStep } = service('tutorial')
    if (GuideStep === GameDefine.GuideState.ProductArmy && DATA.UserData.Armys.length === FIRST_UNITS)
      service('tutorial').checkGuideTips()
    const row = TABLE.getTableDataById('army', record.armyId)
    if (!row) return
    const { id, x, y, bx, by, warehouseId } = record
    if (bx == null || by == null) return this.ArmyUpdate(id)
    const from = doorOf(bx, by)
    const store = Number(warehouseId ?? 0) !== 0 && DATA.UserData.getBuildingByBuildingUuid(warehouseId!)
    const to = store ? placeOf(store.Pos) : GameTools.getNodePos({ x, y })
    this.walk(row, { from, to, wait: 1, arrive: () => this.ArmyUpdate(id) })
    const onScreen = this.convertContainerToWorldPos(from)
    service('resFly').FlyFromPos(onScreen, { power: row.power_new }, { delay: 0.6 })
  }

  /** Walks a unit to a building, or else to a cell, for the tutorial. */
  simulateArmyMove(
    this: HomeMap,
    buildingId: number,
    armyId: number,
    bx: number,
    by: number,
    x = 0,
    y = 0,
    arrive: () => void = () => {},
  ): void {
    const row = TABLE.getTableDataById('army', armyId)
    const building = buildingId !== 0 && DATA.UserData.getBuildingByBuildingId(buildingId)
    const to = building ? placeOf(building.Pos) : GameTools.getNodePos({ x, y })
    if (row) this.walk(row, { from: doorOf(bx, by), to, wait: 0.01, arrive })
  }

  private walk(this: HomeMap, row: RowOf<'army'>, { from, to, wait, arrive }: Walk) {
    const walker = new Node('walker')
    walker.position = from
    walker.scale = 0
    walker.zIndex = Node.MAX_Z_INDEX
    this.BuildingNode.addChild(walker)
    // Figures look to the right: down the screen, and those seen from behind up.
    const path = GameTools.getABTestResFullPath(row.id) + (to.y > from.y ? '_down' : '')
    withPrefab(path, this, prefab => {
      if (!walker.isValid) return
      const figure = instantiate(prefab)
      const scale = TABLE.getTableDataById('model', row.model_id)?.scale_home ?? 1
      figure.setScale(to.x < from.x ? -scale : scale, scale)
      walker.addChild(figure)
    })
    const end = this.cpnCallFunc(() => {
      walker.destroy()
      if (this.isLive()) arrive()
    })
    const go = sequence(delay(wait), moveTo(distance(from, to) / SPEED, to), end)
    runAction(walker, parallel(go, sequence(delay(wait), scaleTo(GROWTH, 1))))
  }
}

const placeOf = (pos: number) => GameTools.getNodePos(GameTools.getMapPosByPosId(pos))

function doorOf(x: number, y: number): Point {
  const place = itemPoint(GameTools.getPosIdByMapPos(x, y))
  return point(place.x, place.y + DOOR)
}
