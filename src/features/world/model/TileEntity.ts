import { TABLE } from '@/core/table'
import {
  type AirDropPoint,
  type AllianceBossPoint,
  type BossPoint,
  type CityPoint,
  type MapPoint,
  type MonsterPoint,
  type ResourcePoint,
  type TerritoryPoint,
  type ThronePoint,
  WorldMapEntityType as Type,
} from '@/core/world'
import { DATA } from '@/data'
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

type Content = Pick<TileEntity, 'extData' | 'tileArea'>

/** Undefined for a record to ignore: its sub-record is missing, or its feature is switched off. */
export function contentOf({ pointType, id, p, m, r, t, b, wb, ad }: MapPoint): Content | undefined {
  const content = (extData: Content['extData'] | undefined, tileArea = 1) =>
    extData == null ? undefined : { extData, tileArea }
  switch (pointType) {
    case Type.City:
      return content(p, Number(p?.skinId) > 0 ? 4 : 1)
    case Type.Monster:
    case Type.RALLY_BOSS:
    case Type.ACTIVITY_BOSS:
    case Type.ALLIANCE_BOSS:
      return content(m)
    case Type.RefugeeCamp:
    case Type.ItemGetMonster:
      return content(m && { ...m, itemId: m.bossId })
    case Type.Resource:
      return content(r)
    case Type.Throne:
      if (!t || !DATA.UserData.FunctionOn('world_throne')) return undefined
      return content(t, (Number(TABLE.getTableDataById('throne', t.itemId)?.width) || 1) ** 2)
    case Type.Territory:
      return content(b, 4)
    case Type.Boss:
      return wb?.bossId != null && DATA.UserData.FunctionOn('world_boss') ? content(wb, 4) : undefined
    case Type.WorldSite:
      return content(id, 4)
    case Type.AirDrop:
      return content(ad, 4)
    default:
      return content({})
  }
}
