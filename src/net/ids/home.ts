import type { ArmyRecord, BuildingRecord, VisitedHome } from '@/data/home'
import type { Id } from '@/data/store'
import type { Reward } from './rewards'

type Nothing = Record<string, never>

interface Merged {
  res: 'suc'
}
/** The one that stays. */
interface OfTwo {
  targetId: string
}
/** Those that stay, first the one at which the row gathers. */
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
interface Place {
  x: number
  y: number
}
interface Unlocked {
  /** How often the player has unlocked an area. */
  unlockArea: number
}

/** What the home island's requests bring. Its changes come before them, as pushes. */
declare module './index' {
  interface Replies {
    BUILD_BUILDING: Nothing
    Build_ByBox: Nothing
    NewBuilding_ByItem: Nothing
    BUILD_STATE_UP: { building: BuildingRecord; reward: Reward }
    BUILD_REPAIR: Nothing
    DELETE_BUILDING: { building: BuildingRecord }
    Build_In_Box: Nothing
    ErrorBuilds_In_Box: Nothing

    /** With the building's place before. Status 22 sends it back there, 23 takes it off the map. */
    BUILD_MOVE: Place & { building: BuildingRecord }
    ARMY_MOVE: Place & { army: ArmyRecord }
    /** Types are "1" for a building and "0" for a unit. */
    CHANGE_POSITION: { infos: (BuildingRecord | ArmyRecord)[]; types: string[] }

    BUILDING_MERGE: BuildingMerged & OfTwo
    BUILDING_BATCH_MERGE: BuildingMerged & OfRow
    ARMY_MERGE: ArmyMerged & OfTwo
    ARMY_BATCH_MERGE: ArmyMerged & OfRow
    SetMaxItem: Nothing
    ShareDoubleArmy: Nothing

    BUILD_ORDER: { building: BuildingRecord }
    ARMY_CANCEL_PRODUCE: { building: BuildingRecord }
    /** A `crit` has doubled the reward. */
    GET_ORDER: { crit: boolean; reward: Reward }
    /** How many coins the adviser has given. */
    GET_NPC_COIN: { npcCoin: number }

    ARMY_PUT: Nothing
    DELETE_ARMY: Nothing
    ARMY_HELP: Nothing
    ARMY_HELP_ALL: Nothing

    RemoveHomeObstaclePoint: { reward: Reward }
    AREA_UNLOCK: Unlocked
    UNLOCK_AREA_WAR: Unlocked
    VISIT: VisitedHome
    SaveGuideStep: Nothing
  }
}
