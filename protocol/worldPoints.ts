// What stands on the world map. Times are server seconds.
import type { WorldMapEntityType } from '@/core/const/world'

/** An element of "pointList" in a view box, and of "pointInfos" in a tile push. Its type selects one sub-record. */
export interface MapPoint {
  /** The server id. */
  k: number
  /** The host tile. */
  x: number
  y: number
  pointType: WorldMapEntityType
  /** `pointIdOf` the tile; a world site is known by it. */
  id: number
  p?: CityPoint
  m?: MonsterPoint | AllianceBossPoint
  r?: ResourcePoint
  t?: ThronePoint
  b?: TerritoryPoint
  wb?: BossPoint
  ad?: AirDropPoint
}

/** The player who holds a point. */
export interface PointHolder {
  /** JSON text with "username", "nickname", "avatarurl", "headimgurl" and "gender". */
  playerInfo?: string
  province?: number
  /** Absent or 0 without an alliance. */
  aid?: number
  a_tag?: string
  a_name?: string
}

export interface PointLord extends PointHolder {
  pid?: number
  level?: number
  power?: number
  countryRank?: number | string
  shieldTime?: number
}

export interface CityPoint extends PointLord {
  pid: number
  level: number
  /** 2 while the city burns, until `fireTime`. */
  fireState?: number
  fireTime?: number
  /** Above 0, the city covers 2 × 2 tiles. */
  skinId?: number
  plateId?: number
  /** A row of "throne_title". */
  title?: number
}

export interface MonsterPoint {
  /** A row of "monster_group". Refugee camps, item monsters and alliance bosses name it in `bossId`. */
  itemId?: number
  bossId?: number
  /** For an ordinary monster, an offset from the level of the player who sees it. */
  level: number
  /** The monster's own id. */
  mid?: number
  expireTime?: number
  /** The player whom a refugee camp belongs to. */
  uid?: number
}

export interface AllianceBossPoint extends MonsterPoint {
  /** The id of this summoning. */
  id: number
  allianceId: number
  /** Hit points left, and at the start. */
  power: number
  initPower: number
}

export interface ResourcePoint extends PointHolder {
  /** A row of "resource". */
  itemId: number
  /** The user id of the gathering player; "0" when nobody gathers. */
  ownerId: string
}

export interface ThronePoint extends PointLord {
  /** A row of "throne". */
  itemId: number
  a_totem?: number
  nextTime?: number
  waitTime?: number
}

export interface TerritoryPoint {
  id: number
  /** A row of "alliance_building". */
  bid: number
  aid: number
  /** The build status. */
  st: number
  a_tag?: string
}

export interface BossPoint {
  /** A row of "boss", else of "monster_group". */
  bossId: number
  id: number
  /** Hit points left, and at the start. */
  power: number
  initPower: number
  /** When it leaves, in milliseconds. */
  finishTime: number
}

export interface AirDropPoint {
  /** A row of "deploy". */
  item: number
  /** When the crate was dropped. */
  time: number
}
