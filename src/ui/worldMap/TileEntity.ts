import type {
  AirDropPoint,
  AllianceBossPoint,
  BossPoint,
  CityPoint,
  MonsterPoint,
  ResourcePoint,
  TerritoryPoint,
  ThronePoint,
} from '#/protocol/worldPoints'
import { WorldMapEntityType as Type } from '@/core/world'
import type { Node } from '@/engine'

export const ENEMY_TYPES = [
  Type.Monster,
  Type.RALLY_BOSS,
  Type.ACTIVITY_BOSS,
  Type.ALLIANCE_BOSS,
  Type.RefugeeCamp,
  Type.ItemGetMonster,
] as const
export type EnemyType = (typeof ENEMY_TYPES)[number]

/** The server's sub-record that each kind of tile keeps. */
interface ExtData extends Record<EnemyType, MonsterPoint> {
  [Type.Blank]: object
  [Type.Occupy]: object
  [Type.City]: CityPoint
  [Type.Resource]: ResourcePoint
  [Type.Throne]: ThronePoint
  [Type.Boss]: BossPoint
  [Type.ALLIANCE_BOSS]: AllianceBossPoint
  [Type.Territory]: TerritoryPoint
  /** The site's id. */
  [Type.WorldSite]: number
  [Type.AirDrop]: AirDropPoint
}

/** A loaded tile that holds something. `TileEntity<WorldMapEntityType.City>` knows its `extData`. */
export interface TileEntity<T extends Type = Type> {
  /** The tile id of the host tile. */
  readonly id: number
  readonly type: T
  readonly tileX: number
  readonly tileY: number
  /** 1, 4 or 9 tiles. */
  readonly tileArea: number
  readonly serverId: number
  readonly extData: ExtData[T]
  /** The centre of its footprint, in map pixels. */
  readonly screenX: number
  readonly screenY: number
  /** When the server last reported it, in client milliseconds. */
  stampTime: number
  readonly pointId: number
  /** The scene's views of it, while it is in sight. */
  node?: Node
  labelNode?: Node
  bmLabelNode?: Node
  effectNode?: Node
}

export const isTileOf = <T extends Type>(
  tile: TileEntity | undefined,
  ...types: T[]
): tile is TileEntity<T> => tile !== undefined && (types as Type[]).includes(tile.type)
