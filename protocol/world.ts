import { type Described, describeRequests, flag, id, int, type Position, position, request, z } from './core'
import type { ServerMarch } from './marches'
import type { EnergyState } from './player'
import type { MapPoint } from './worldPoints'

/** A square of an alliance's land. */
export interface TerritorySquare extends Position {
  /** Width and height in tiles. */
  w: number
  h: number
  /** The alliance's id. Below 0 the land belongs to the throne. */
  owner: number
  /** When the land was taken. Where squares overlap, the oldest holds the cell. */
  time: number
  buildId: number
}

/** The centre of a part of the map, its server, and how many tiles it is wide and high. */
const box = {
  x: int.min(-1024).max(2048),
  y: int.min(-1024).max(2048),
  k: int,
  width: int.min(0),
  height: int.min(0),
}
/** Uses one item (`amount` 1), or buys it for gold (`isPurchase` 1). */
const itemOrGold = { itemId: id, amount: flag, isPurchase: flag }

export const requests = describeRequests({
  /** From now on the player gets the pushes of this box, until he asks for another or leaves. */
  GET_WORLD_INFO: request({ ...box, marchInfo: z.boolean().optional() }).reply<{
    pointList: MapPoint[]
    marchList: ServerMarch[]
  }>(),
  GET_TERRITORY_INFO: request(box).reply<{ infos: TerritorySquare[] }>(),
  LEAVE_WORLDMAP: request(),
  /** The reply says where the player's city stands. One who has a city already keeps it, and its province. */
  CHOOSE_WORLD_AREA: request({ province: id }).reply<Position & { province: number }>(),

  /** Without `point` the player has no city. */
  GET_PLAYER_POINT: request({ targetId: id }).reply<{ point?: MapPoint }>(),
  /** What an attacker could take, and how many lost defences the city can still bear. */
  WORLD_GETPLAYER_INFO: request({ targetId: id }).reply<{
    resource: { coin: number }
    energy: EnergyState
  }>(),
  /** Status 4 refuses a player whose attack on another is under way. */
  PeaceShieldHandler: request(itemOrGold).reply<{ shieldTime: number }>(),
  GET_MYWORLDCITY_SHIELD: request().reply<{ shieldTime: number }>(),
  /** The report comes as a mail, before the reply. Only the advanced scout sees through a shield. */
  WORLDMAP_SCOUT: request(position).reply<{ mailId: number | string }>(),
  WORLDMAP_SUPER_SCOUT: request(position).reply<{ mailId: number | string }>(),

  /** Monsters of one `groupType` drop the same. `pointType` is a `SearchKind`. */
  WORLD_SEARCH_MONSTER: request({ minLevel: int, maxLevel: int, groupType: int, pointType: int }).reply<{
    point?: Position
  }>(),
  /** What the minimap marks. `building` lists the alliance's fortresses. */
  ALLIANCE_GET_ALL_COORDS: request().reply<{
    my?: Position
    alliance?: { leader?: Position; building?: Position[]; member?: Position[] }
  }>(),
  /** How many units of allies a city houses, and can house. */
  Get_Assistance_Data: request({ beReinforceUid: id }).reply<{ nowNum: number; maxNum: number }>(),
  MOVE_CITY_POSITION: request({ ...itemOrGold, ...position }).reply<Position>(),
  /** The reply says where the city is built up again. */
  WORLD_DESSTORYED_CONFIRM: request().reply<{ point?: Position }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_TILEINFO: { pointInfos: MapPoint[] }
    /** `t` 2 removes the squares; any other value adds or changes them. */
    PUSH_TERRITORY_INFO: { t?: number; infos?: TerritorySquare[] }
    PUSH_OWNER_WORLD_POINT_INFO: Position
    /** With `merge` the city was lost because two servers have become one. */
    PUSH_WORLD_DESTORYED: { merge?: number | boolean }
    USER_SHIELD_PUSH: { shieldTime?: number }
    PUSH_FIND_REFUGEECAMP: Partial<Position>
    PUSH_ITEM_GET_MONSTER: Partial<Position>
  }
  interface LoginReply {
    worldPoint?: Position
    /** The province; below 0 none is chosen yet. */
    worldId?: number
    /** The level at which the world opens. */
    openWorldLevel: number
    shieldTime?: number
  }
}
