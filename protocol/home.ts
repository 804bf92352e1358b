import type { Stage } from '#/content/tables/world/areaWars'
import {
  type Described,
  describeRequests,
  flag,
  homePosition,
  type Id,
  id,
  ids,
  int,
  type Position,
  request,
} from './core'
import type { Reward } from './rewards'

interface Merged {
  res: 'suc'
}
/** The one that stays. */
interface OfTwo {
  targetId: string
}
/** The units that stay, first the one at which the row gathers. */
interface OfRow {
  targetIds: Id[]
}
interface BuildingMerged extends Merged {
  /** The row that they have become. */
  buidingId: number
}
interface ArmyMerged extends Merged {
  armyId: number
}
interface Unlocked {
  /** How often the player has unlocked an area. */
  unlockArea: number
}
/** The fight for an area, with the stage that comes next. */
export interface AreaWar {
  areaId: number
  /** How many areas the player had unlocked before, counted from 1. */
  chapterId: number
  pveId: number
  /** 1 once the last stage is won. */
  finish: number
  pve_level: Stage & { order: number; level_count: number }
  /** The camp, with the units that join the winner. */
  pve_node: { order: number; icon: string; name?: string; armyList: { armyId: number; armyNum: number }[] }
  /** Set by the client when the record was pushed, until the area has shown it. */
  ani?: boolean
}

export interface AdventureLevel {
  itemId?: number
  /** 1 when it was won. */
  stat?: number
}

/** A unit as the server tells it. */
export interface ArmyRecord {
  id: Id
  /** Its row of the table "army". */
  armyId: number
  x: number
  y: number
  /** An `ArmyState`. */
  state?: number
  /** Not 0 while it is away on a march. */
  march?: number | null
  /** Where it is stored; 0 for the home map. */
  warehouseId?: Id
  /** The cell that the unit walks in from. */
  bx?: number | null
  by?: number | null
}

/** A building as the server tells it. */
export interface BuildingRecord {
  id: Id
  /** Its row of the table "building". */
  buildingId: number
  x: number
  y: number
  /** Taps of the worker so far, while it is being built. */
  state: number
  /** 1 while it waits for its repair. */
  broken?: number
  /** End and start of the present production in server seconds; the collector's working time. */
  proTime: number
  proStartTime?: number
  /** Training time of the current unit, in seconds. */
  proLastTime?: number
  /** Products that wait here: the collector's coins. */
  proCount?: number
  /** For how many cycles a merged house has taken over coins. Only the server needs it. */
  takenOver?: number
  /** Units in training; the first is the present one. */
  curProductNum?: number
  productIds?: Id[]
  helpAmount?: number
  confirm?: number
}

/** A cell of a home map with its contents, as the server tells it. */
export interface PointRecord {
  x: number
  y: number
  /** Whether the contents are part of the map. */
  im?: boolean
  /** Each with its map point type and its row in the table of that type. */
  li?: { i: Id; t: number }[]
}

/** Another player's home as the server tells it. */
export interface VisitedHome {
  data: PointRecord[]
  areas: number[]
}

export const requests = describeRequests({
  BUILD_BUILDING: request({ buildingId: id, ...homePosition }),
  Build_ByBox: request({ buildId: id, ...homePosition }),
  NewBuilding_ByItem: request({ itemId: id, ...homePosition }),
  BUILD_STATE_UP: request({ id }).reply<{ building: BuildingRecord; reward: Reward }>(),
  BUILD_REPAIR: request({ id }),
  DELETE_BUILDING: request({ id }).reply<{ building: BuildingRecord }>(),
  Build_In_Box: request({ id }),
  /** Puts all placed decorations of a family and level back into the bag. */
  Builds_In_Box: request({ groupid: id, level: int }),
  ErrorBuilds_In_Box: request({ buildingIds: ids }),

  /** The reply has the building's place before. Status 22 sends it back there, 23 takes it off the map. */
  BUILD_MOVE: request({ id, ...homePosition }).reply<Position & { building: BuildingRecord }>(),
  ARMY_MOVE: request({ id, ...homePosition }).reply<Position & { army: ArmyRecord }>(),
  /** Types are 1 for a building and 0 for a unit; the reply has them as texts. */
  CHANGE_POSITION: request({ ida: id, atype: flag, idb: id, btype: flag }).reply<{
    infos: (BuildingRecord | ArmyRecord)[]
    types: string[]
  }>(),

  /** With `isNew` the partner is a building that is bought for this merge. */
  BUILDING_MERGE: request({ targetId: id, delId: id.optional(), isNew: flag.optional() }).reply<
    BuildingMerged & OfTwo
  >(),
  BUILDING_BATCH_MERGE: request({ buildingIds: ids, isNew: flag.optional() }).reply<BuildingMerged & OfRow>(),
  ARMY_MERGE: request({ targetId: id, delId: id }).reply<ArmyMerged & OfTwo>(),
  ARMY_BATCH_MERGE: request({ armyIds: ids }).reply<ArmyMerged & OfRow>(),
  SetMaxItem: request({ type: int, itemid: id }),
  ShareDoubleArmy: request({ armyid: id }),

  /** The position is where the new unit waits; the collector needs none. */
  BUILD_ORDER: request({ id, x: homePosition.x.optional(), y: homePosition.y.optional() }).reply<{
    building: BuildingRecord
  }>(),
  ARMY_CANCEL_PRODUCE: request({ buildingid: id, armyid: id }).reply<{ building: BuildingRecord }>(),
  /** A `crit` has doubled the reward. */
  GET_ORDER: request({ id }).reply<{ crit: boolean; reward: Reward }>(),

  ARMY_PUT: request({ armyId: id, ...homePosition }),
  DELETE_ARMY: request({ id }),
  ARMY_HELP: request({ armyId: id }),
  ARMY_HELP_ALL: request({ armyId: id }),

  RemoveHomeObstaclePoint: request({ id: id.optional(), ...homePosition }).reply<{ reward: Reward }>(),
  /** Never sent: its reply comes like a push. */
  RemoveHomeObstaclePointServer: request().reply<{ data: PointRecord[] }>(),
  UNLOCK_AREA_WAR: request({ id }).reply<Unlocked>(),
  VISIT: request({ uid: id }).reply<VisitedHome>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_BUILDING: BuildingRecord
    PUSH_BUILDINGS: { buildings: BuildingRecord[] }
    BUILDING_INFO_LIST: { updateBuilds?: BuildingRecord[] }
    /** Each entry names the collector, the building it has been to, and what it took. */
    PUSH_AutoCollect: {
      buildings: BuildingRecord[]
      collect: { collectorid: Id; buildingid: Id; reward: Reward }[]
    }
    DROP_BUILDING: Pick<BuildingRecord, 'id'>
    DROP_BUILDING_LIST: { delBuilds?: Pick<BuildingRecord, 'id'>[] }
    PUSH_ARMY: ArmyRecord
    ARMY_INFO_LIST: { updateArmys?: ArmyRecord[] }
    DELETE_ARMY: Pick<ArmyRecord, 'id'>
    ARMY_DROP_LIST: { delArmys?: Pick<ArmyRecord, 'id'>[] }
    PUSH_POINT: { data?: PointRecord[] }
    PUSH_AREA: { areaId: number }
    PUSH_UNLOCK_OCEAN: { unlockOcean: number }
    PUSH_PEOPLE: { pop: number; popLimit: number }
    PUSH_TILE_PVE: { msgType: number; nowAreaWar: AreaWar }
    PUSH_MAX_ITEM: { shareTips?: { buildingTips?: string; armyTips?: string } }
    PUSH_ACChargeLevel: { collectorSelfMultiple: number }
  }
  interface LoginReply {
    buildings: BuildingRecord[]
    armys: ArmyRecord[]
    points: PointRecord[]
    /** The ids of the open areas, joined by ",". */
    areas: string
    areaWars: AreaWar[]
    /** How often the player has unlocked an area, land and ocean. */
    unlockArea?: number
    unlockLand?: number
    unlockOcean: number
    /** The player's power. */
    star: number
    pop?: number
    popLimit?: number
    adventures?: AdventureLevel[]
    collectorSelfMultiple?: number
    /** 1 once the adviser's coins are taken. */
    npcCoin: number
  }
}
