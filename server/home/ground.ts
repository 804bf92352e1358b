import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import map from '#/content/tables/island/map'
import type { ArmyRecord, BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'

const { Army, Board, Decorations } = GameDefine.MapPointType

/** The kind of ground by position id. Later rows paint over earlier ones; what none paints is water, as 0. */
const groundAt = new Map(
  map.rows.flatMap(({ pos_x, pos_y, width, height, type }) =>
    GameTools.getMapPosList(pos_x, pos_y, width, height).map((cell): [number, number] => [cell, type]),
  ),
)

export const isOn = (cell: number, ground: number): boolean => (groundAt.get(cell) ?? 0) === ground

type Place = 'x' | 'y'
/** A building or a unit, at a place where it may not stand yet. */
export type Outline = Pick<BuildingRecord, 'buildingId' | Place> | Pick<ArmyRecord, 'armyId' | Place>

interface Shape {
  width: number
  height: number
  /** The ground that it needs. */
  point_type: number
  /** Its `MapPointType`. */
  type: number
}

export const shapeOf = (thing: Outline): Shape =>
  'buildingId' in thing ? building.row(thing.buildingId) : { ...army.row(thing.armyId), type: Army }

/** Floor tiles lie under units and decorations, which stand on them; all else wants bare ground. */
export const standsOnFloor = (type: number): boolean => type === Army || type === Decorations
export const isFloor = (type: number): boolean => type === Board
