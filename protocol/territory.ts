import type { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { type Described, describeRequests, id, type Position, position, request, z } from './core'
import type { Reward } from './rewards'

/** The construction of a building, in build value. */
export interface Construction {
  cur_def: number
  max_def: number
}

/** The marches and the units in a building, and their limits. */
export interface Garrison {
  cur_march: number
  max_march: number
  cur_army: number
  max_army: number
}

/** How many donations of each kind a building has got, and what the next one costs the player. */
export interface Donations {
  coinNum: number
  diamonNum: number
  coinCost: number
  goldCost: number
}

export interface PlacedBuilding extends Construction, Garrison {
  /** Seconds of work left, while nobody builds. */
  duration: number
  /** The server second at which the armies that build now will finish. */
  time: number
  point: Position
  donate?: Donations
}

/** What an alliance has of one row of "alliance_building". */
export interface BuildingEntry {
  id: number
  st: AllianceTerritoryBuildStatus
  /** While it is locked: the alliance's members, power, science levels and strong members, under the keys 1 to 4. */
  lock?: Record<number, number>
  /** The building's id on the map; 0 until it is placed. */
  uuid: number
  info?: PlacedBuilding
}

export interface BuildingDetail {
  aid: number
  tag: string
  name: string
  /** A row of "alliance_building". */
  buildId: number
  st: AllianceTerritoryBuildStatus
  /** `spd` is build value a second. */
  build: Construction & { spd: number }
  march: Garrison
}

export interface AllianceBossRecord extends Position {
  level: number
  /** Donations towards the next level. */
  exp: number
  /** Set while the boss stands on the map; only then do `hp`, `x`, `y` and `endTime` count. */
  state?: number | boolean
  hp: number
  /** The server second at which it leaves. */
  endTime: number
}

/** An `id` is a building's `uuid`; a position is the lowest of its four tiles. */
export const requests = describeRequests({
  ALLIANCE_GET_TERRITORY: request().reply<{ infos?: BuildingEntry[] }>(),
  ALLIANCE_CREATE_TERRITORY: request({ ...position, buildId: id }),
  ALLIANCE_GET_A_BUILDING_INFO: request({ id }).reply<BuildingDetail>(),
  ALLIANCE_GET_A_BUILDING_INFO_SIMPLE: request({ id }).reply<Construction>(),
  ALLIANCE_REMOVE_A_BUILDING: request({ id }),
  /** `type` 1 gives coins, 2 gold. */
  ALLIANCE_BUILDING_DONATE: request({ id, type: z.literal([1, 2]) }),

  ALLIANCE_BOSS_GET_INFO: request().reply<{ todayFree: boolean; allianceBoss: AllianceBossRecord }>(),
  ALLIANCE_BOSS_DONATE: request().reply<{ reward: Reward }>(),
  /** Summons the boss beside the finished building at this position. */
  ALLIANCE_BOSS_SET: request(position),
  /** `time` is the server second from which the player may attack the boss again. */
  ALLIANCE_BOSS_CD: request().reply<{ time: number }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_BUILDING_CHANGE: BuildingEntry
    PUSH_ALLIANCE_BOSS: { allianceBoss?: AllianceBossRecord }
  }
}
